namespace GaleFront.Harness;

public static class Isolated;
