namespace Quorel.Engine;

/// <summary>Draws for cameras that are asked for a picture in the middle of a frame. Without a window there is none.</summary>
public interface ICameraPainter
{
    void Paint(Camera camera);

    /// <summary>Reads RGBA rows, the top one first, of a part counted from the bottom left.</summary>
    void Read(RenderTexture from, int x, int y, int width, int height, Span<byte> pixels);
}
