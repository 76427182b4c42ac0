namespace Engine.Tests;

public class ColorTextTests
{
    [Theory]
    [InlineData("#1F0", 0x11, 0xFF, 0, 255)]
    [InlineData("#1F08", 0x11, 0xFF, 0, 0x88)]
    [InlineData("#0A0B0C", 10, 11, 12, 255)]
    [InlineData("#0A0B0C0D", 10, 11, 12, 13)]
    [InlineData("Orange", 255, 165, 0, 255)]
    public void ColourIsReadFromHexDigitsOrName(string text, byte r, byte g, byte b, byte a)
    {
        Assert.True(ColorText.TryParse(text, out var color));
        Assert.Equal(new Color32(r, g, b, a), color);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("#")]
    [InlineData("#12")]
    [InlineData("#GGGGGG")]
    [InlineData("Control")]
    [InlineData("255,0,0")]
    public void InvalidColourTextIsRefused(string? text) => Assert.False(ColorText.TryParse(text, out _));
}
