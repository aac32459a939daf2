// Written by tools/pictures/build.ts.
interface PictureNames {
  'Texture/ui/panel': true;
}
