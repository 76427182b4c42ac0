/// <summary>
/// Checks that VEnum compares values of different enum types, and plain numbers, by number.
/// </summary>
public class VEnumTests
{
    [Fact]
    public void EnumValuesOfDifferentTypesAreComparedByNumber()
    {
        VEnum a = UiWindowNameEnum.ShopBoxWindow, b = PadInput.ActionType.ShortCutChange;
        Assert.True(a == b && a == 11 && a >= b && a > new VEnum(-3));
        // Equals gets a boxed int here, which is not converted to VEnum.
        Assert.False(a.Equals((object)11));
        Assert.Equal(1, a.CompareTo(null));
        Assert.Throws<ArgumentException>(() => a.CompareTo(11));
        Assert.Equal("-3", $"{new VEnum(-3)}");
    }
}
