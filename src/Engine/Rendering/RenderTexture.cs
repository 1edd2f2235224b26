namespace GaleFront.Engine.Rendering;

/// <summary>A texture that cameras and captures draw into. Its pixels live on the graphics card, top row first; it is clear until drawn.</summary>
public class RenderTexture(int width, int height) : Texture(Math.Max(width, 1), Math.Max(height, 1));
