/// <summary>Measures and draws short texts for pictures that are filled piece by piece.</summary>
public interface IFontService
{
    bool SetMonoSpaceFont(bool isMonoSpaseFont);
    void LoadFont(string fontName);
    void ReleaseFont();
    bool IsLoadedFont();

    /// <summary>The drawn width in pixels.</summary>
    float MeasureText(string text, int fontSize, bool isDefaultFont);

    /// <summary>The pixels row by row from the top, alpha in the highest byte, then red, green and blue.</summary>
    int[] CreateTextRaster(int width, int height, int fontSize, string text, bool isDefaultFont);
}
