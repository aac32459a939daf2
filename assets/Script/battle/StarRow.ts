import { Component, type Node } from '#engine';

/** Stars on their places, five at most. */
export class StarRow extends Component {
  places!: Node;
  stars!: Node;

  show(places: number, stars: number): void {
    this.places.children.forEach((place, i) => {
      place.active = i < places;
    });
    this.stars.children.forEach((star, i) => {
      star.active = i < places;
      star.shown = i < stars;
    });
  }
}
