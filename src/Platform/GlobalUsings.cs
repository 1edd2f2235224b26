global using GaleFront.Engine.Core;
