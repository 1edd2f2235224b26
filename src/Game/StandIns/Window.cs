namespace GaleFront.Game.StandIns;

public class Window : Component;
