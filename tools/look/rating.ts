import { ratingRows, ratingTopics, travelRows } from '#curriculum';
import { PVETopicDataManager } from '#script/level/data/PVETopicDataManager';
import { HttpAPI } from '#script/net/transport/HttpAPI';
import { NetworkModuleBase } from '#script/net/transport/NetworkModuleBase';
import { tumi } from '#script/net/tumi';
import { RatingManagerV2 } from '#script/placement/RatingManagerV2';

/** The tables of the placement test, without a backend. */
export async function loadRating(): Promise<void> {
  const sendRequest = async (endpoint: unknown, grade?: object) => {
    const { gradeType, gradeId } = (grade ?? {}) as { gradeType: number; gradeId: number };
    if (endpoint === HttpAPI.getRatingConfigData) return ratingRows();
    return endpoint === HttpAPI.getRatingTopicData ? ratingTopics(gradeType, gradeId) : undefined;
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  PVETopicDataManager.Instance.analysisTravelData(travelRows());
  await RatingManagerV2.Instance.init();
}
