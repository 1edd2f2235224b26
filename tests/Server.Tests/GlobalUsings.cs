global using System.Text.Json.Nodes;
global using GaleFront.Server.Rules;
global using GaleFront.Server.Wire;
