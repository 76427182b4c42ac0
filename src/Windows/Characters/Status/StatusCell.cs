using SystemExtension.GameNumber;

/// <summary>Cell for one stat of a character, with its icon and name.</summary>
public sealed class StatusCell : Component
{
    [field: Bound] public Image statusImage { get; } = null!;
    [field: Bound] public Text statusLabel { get; } = null!;
    [field: Bound] public Text? status1Text { get; }
    [field: Bound] public Text? prefixText { get; }
    [field: Bound] public Text? status2Text { get; }
    [field: Bound] public Text? separatorLabel { get; }
    [field: Bound] public Text? status3Text { get; }

    /// <summary>Text that explains the use of the stat.</summary>
    [field: Bound] public Text? noteText { get; }

    /// <summary>
    /// Shows two values. Temporary changes have a colour of their own and stand below each value, or beside it if the cell has a note.
    /// </summary>
    public void UpdateCell(string imageName, string statusName, string prefix,
        string value1, string addValue1, string value2, string addValue2, Color color1, Color addColor1, Color color2, Color addColor2)
    {
        SpritePackManager.instance.GetSprite(statusImage, SpritePackManager.AtlasType.Icon, imageName);
        statusLabel.Value = statusName;
        prefixText?.Value = prefix;
        Show(status1Text, value1, addValue1, color1, addColor1);
        Show(status2Text, value2, addValue2, color2, addColor2);
    }

    /// <summary>Shows three values. Cells without a text element for one of them leave that value out.</summary>
    public void UpdateCell(string imageName, string statusName, string prefix,
        string value1, string addValue1, string value2, string addValue2, Color color1, Color addColor1, Color color2, Color addColor2,
        string value3, Color color3, string addValue3, Color addColor3)
    {
        UpdateCell(imageName, statusName, prefix, value1, addValue1, value2, addValue2, color1, addColor1, color2, addColor2);
        Show(status3Text, value3, addValue3, color3, addColor3);
    }

    void Show(Text? text, string value, string added, Color color, Color addedColor)
    {
        if (text is null)
            return;
        text.Value = value.Length > 0 && added.Length > 0 ? $"{value}{(noteText is null ? '\n' : ' ')}<size=28><color={addedColor.ToTag()}>{added}</color></size>" : value;
        text.Color = color;
    }
}
