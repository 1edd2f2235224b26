global using GaleFront.Engine.Controls;
global using GaleFront.Engine.Core;
global using GaleFront.Engine.Geometry;
global using GaleFront.Engine.Textures;
global using GaleFront.Engine.Rendering;
