global using GaleFront.Engine.Controls;
global using GaleFront.Engine.Core;
global using GaleFront.Engine.Geometry;
global using GaleFront.Engine.UI;
global using GaleFront.Engine.UI.Layout;
global using GaleFront.Engine.UI.Pointing;
global using GaleFront.Engine.UI.Text;
global using GaleFront.Engine.UI.Widgets;
