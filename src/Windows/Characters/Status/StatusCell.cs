using SystemExtension.GameNumber;

/// <summary>One value of a character, with what belongs to it.</summary>
public sealed class StatusCell : Component
{
    [field: Bound] public Image statusImage { get; } = null!;
    [field: Bound] public Text statusLabel { get; } = null!;
    [field: Bound] public Text? status1Text { get; }
    [field: Bound] public Text? prefixText { get; }
    [field: Bound] public Text? status2Text { get; }
    [field: Bound] public Text? separatorLabel { get; }
    [field: Bound] public Text? status3Text { get; }

    /// <summary>What the value is good for.</summary>
    [field: Bound] public Text? noteText { get; }

    /// <summary>Shows two values. What lasts only for a while stands below each, or beside it where a note is below, in a colour of its own.</summary>
    public void UpdateCell(string imageName, string statusName, string prefix,
        string value1, string addValue1, string value2, string addValue2, Color color1, Color addColor1, Color color2, Color addColor2)
    {
        SpritePackManager.instance.GetSprite(statusImage, SpritePackManager.AtlasType.Icon, imageName);
        statusLabel.Value = statusName;
        prefixText?.Value = prefix;
        Show(status1Text, value1, addValue1, color1, addColor1);
        Show(status2Text, value2, addValue2, color2, addColor2);
    }

    /// <summary>Shows three values. A line leaves out those for which it has no text.</summary>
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
