/*
 * Checks that FactText colours the label before a colon and puts the value after a tab in bold,
 * while an ordinary sentence with a colon stays as it is.
 */
using Engine.Tests.Ui;

public class FactTextTests : UiTest
{
    [Theory]
    [InlineData("Weight:10", "[Weight]\t<b>10</b>")]
    [InlineData("Come: all of you", "Come: all of you")]
    [InlineData("<color=yellow>HP:9\nSP:8</color>", "<color=yellow>[HP]\t<b>9</b>\n[SP]\t<b>8</color></b>")]
    [InlineData("<color=red>Lv</color>:5", "[<color=red>Lv</color>]\t<b>5</b>")]
    public void LabelsAndValuesUseDifferentColours(string value, string shown)
    {
        var text = Box("text", 0, 0, 400, 100).Add<FactText>();
        text.text = value;
        // Square brackets in the expected text stand for the colour tags around a label.
        Assert.Equal(shown.Replace("[", "<color=#4F546B>").Replace("]", "</color>"), text.text);
    }
}
