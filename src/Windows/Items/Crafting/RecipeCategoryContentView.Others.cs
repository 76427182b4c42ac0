using static StringTable.TableData;

// Part of the page for further services of a workshop, such as taking costumes apart.
public partial class RecipeCategoryContentView
{
    [Bound] SceneObject _subArea = null!;
    [Bound] Text _subDescriptionText = null!;
    [Bound] Button _subButton = null!, _subButton2 = null!;
    [Bound] Text _subButtonText = null!, _subButton2Text = null!;

    public void ShowOther(string description, (string text, Action onClick) first, (string text, Action onClick)? second = null)
    {
        SwapContent(false);
        _subDescriptionText.Value = description;
        SetButton(_subButton, _subButtonText, first);
        _subButton2.Object.Active = second is not null;
        if (second is { } other)
            SetButton(_subButton2, _subButton2Text, other);
    }

    static void SetButton(Button button, Text label, (string text, Action onClick) choice)
    {
        label.Value = choice.text;
        button.OnClick.Clear();
        button.OnClick.Add(choice.onClick);
    }

    /// <summary>Sets the texts of all labels and buttons.</summary>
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
