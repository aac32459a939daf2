/** Files that the host has written for the game, by their full path. They last as long as the page. */
export class HostFiles {
  private readonly files = new Map<string, Blob>();

  write(path: string, content: Blob) {
    this.files.set(path, content);
  }

  read(path: string) {
    return this.files.get(path);
  }

  removeFolder(folder: string) {
    const start = folder.endsWith('/') ? folder : `${folder}/`;
    for (const path of this.files.keys()) if (path.startsWith(start)) this.files.delete(path);
  }
}
