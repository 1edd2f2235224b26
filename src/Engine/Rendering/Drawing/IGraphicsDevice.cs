namespace GaleFront.Engine.Rendering.Drawing;

/// <summary>Turns the engine's draw lists into pixels.</summary>
public interface IGraphicsDevice
{
    /// <summary>Draws into a texture, or into the window when there is none.</summary>
    void Draw(Frame frame, RenderTexture? target);

    /// <summary>What was last drawn into a texture, as premultiplied RGBA with the top row first.</summary>
    byte[] ReadPixels(RenderTexture texture);

    /// <summary>Takes in a texture before anything shows it. A device that has no need to may do nothing.</summary>
    void Upload(Texture texture)
    {
    }
}
