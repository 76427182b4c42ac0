using static StringTable.TableData;

public partial class RecipeCategoryContentView
{
    /// <summary>Gives all its parts their names.</summary>
    /// <param name="isMoneyUsed">Whether the work costs money.</param>
    public void SetTexts(bool isMoneyUsed)
    {
        foreach (var (label, text) in new[]
        {
            (_noneText, CreateUI31), (_resultHeaderText, CreateUI29), (_materialHeaderText, CreateUI34), (_costLabel, CreateUI9), (_haveMoneyLabel, CreateUI55),
            (_createButtonText, CreateUI14), (_detailButtonText, CreateUI32),
        })
            label.Value = StringTable.GetStringTable(text);
        _moneyArea.Active = isMoneyUsed;
    }
}
