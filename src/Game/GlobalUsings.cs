global using GaleFront.Game.Battle.Core;
global using GaleFront.Game.Battle.Map;
