/// <summary>Measures and draws short texts, for textures to which texts are added one by one.</summary>
public interface IFontService
{
    bool SetMonoSpaceFont(bool isMonoSpaseFont);
    void LoadFont(string fontName);
    void ReleaseFont();
    bool IsLoadedFont();

    /// <summary>Width of the drawn text in pixels.</summary>
    float MeasureText(string text, int fontSize, bool isDefaultFont);

    /// <summary>
    /// Draws a text and returns its pixels row by row from the top, with alpha in the highest byte, then red, green and blue.
    /// </summary>
    int[] CreateTextRaster(int width, int height, int fontSize, string text, bool isDefaultFont);
}
