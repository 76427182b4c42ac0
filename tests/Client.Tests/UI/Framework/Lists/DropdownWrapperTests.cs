/*
 * Checks that DropdownWrapper translates between list positions and keys of an enum. Each reported
 * choice is added to _chosen, which shows when the callback runs and when it does not.
 */
using Engine.Tests.Ui;

public class DropdownWrapperTests : UiTest
{
    enum Sort { Name, Level, Price }

    readonly DropdownWrapper _sorts;
    readonly List<IComparable> _chosen = [];

    public DropdownWrapperTests()
    {
        _sorts = Control<DropDown>("sorts", 0, 0).Object.Add<DropdownWrapper>();
        _sorts.onValueChanged = _chosen.Add;
    }

    /// <summary>
    /// Level comes first here although Name is first in the enum, so position and enum value cannot
    /// be confused.
    /// </summary>
    static Dictionary<Sort, string> Options => new() { [Sort.Level] = "Level", [Sort.Name] = "Name", [Sort.Price] = "Price" };

    [Fact]
    public void DropDownChoiceReturnsItsKey()
    {
        _sorts.AddOptions(Options, Sort.Name);
        Assert.Equal(Sort.Name, _sorts.GetKey());
        Assert.Empty(_chosen);

        // Choosing the present key still reports it, while a key that is not listed reports
        // nothing. Setting Value to 0 reports Level, and Call without a key reports it again.
        _sorts.Call(Sort.Name);
        _sorts.Call(Sort.Price);
        _sorts.Call(DayOfWeek.Friday);
        _sorts.dropdown.Value = 0;
        _sorts.Call();
        Assert.Equal([Sort.Name, Sort.Price, Sort.Level, Sort.Level], _chosen);
    }

    [Fact]
    public void DropDownWithoutChoiceHasNoKey()
    {
        _sorts.AddOptions(Options, DayOfWeek.Friday);
        Assert.Null(_sorts.GetKey());
        _sorts.AddOptions<Sort>([]);
        _sorts.Call();
        Assert.Null(_sorts.GetKey());
        Assert.Empty(_chosen);
    }
}
