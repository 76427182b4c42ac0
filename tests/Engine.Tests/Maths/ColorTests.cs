namespace Engine.Tests;

public class ColorTests
{
    [Fact]
    public void HexColourIsReadAsRedGreenBlue() => Assert.Equal(new Color(1, 0, 0.2f, 0.5f), Color.Rgb(0xFF0033, 0.5f));
}
