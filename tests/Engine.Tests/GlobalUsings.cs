global using GaleFront.Engine.Animation;
global using GaleFront.Engine.Collision;
global using GaleFront.Engine.Controls;
global using GaleFront.Engine.Core;
global using GaleFront.Engine.Effects;
global using GaleFront.Engine.Geometry;
global using GaleFront.Engine.Modelling;
global using GaleFront.Engine.Tweening;
