/// <summary>
/// A cell of a parameter table. It shows either a name with an icon, or a current value with its target value, or nothing.
/// </summary>
public class ParameterListCell : Component
{
    public static readonly Color barGray = Color.Rgb(0xEADFCB, 0.45f), barClear = Color.Rgb(0xEADFCB, 0);

    [field: Bound] public Image backgroundImage { get; } = null!;
    [field: Bound] public SceneObject labelArea { get; } = null!;
    [field: Bound] public Text labelText { get; } = null!;
    [field: Bound] public Image labelImage { get; } = null!;
    [field: Bound] public SceneObject paramArea { get; } = null!;
    [field: Bound] public Text separatorText { get; } = null!;
    [field: Bound] public Text currentText { get; } = null!;
    [field: Bound] public Text thresholdText { get; } = null!;

    public void SetBackgroundColor(bool isGray) => backgroundImage.Color = isGray ? barGray : barClear;

    public void SetBlank()
    {
        labelImage.Object.Active = false;
        labelArea.Active = false;
        paramArea.Active = false;
    }

    /// <summary>
    /// Shows a name with an icon. If the icon name is empty, the icon's space stays blank; if it is null, the text uses that space.
    /// </summary>
    public void SetLabelText(string title, string? iconImg)
    {
        SetBlank();
        labelArea.Active = true;
        labelText.Value = title;
        labelImage.Object.Active = iconImg is not null;
        labelImage.Enabled = !string.IsNullOrEmpty(iconImg);
        if (!string.IsNullOrEmpty(iconImg))
            SpritePackManager.instance.GetSprite(labelImage, SpritePackManager.AtlasType.Icon, iconImg);
    }

    public void SetLabelText(string text) => SetLabelText(text, "");

    public void SetLabelText(IReadOnlyList<string> texts) => SetLabelText(EntryOf(texts, 0), EntryOf(texts, 1));

    public void SetHeaderLabelText(string title)
    {
        SetLabelText(title, null);
        labelText.Alignment = Alignment.MiddleCenter;
    }

    public void SetValueText(string current, string threshold = "")
    {
        SetBlank();
        paramArea.Active = true;
        currentText.Value = current;
        thresholdText.Value = threshold;
        var hasThreshold = threshold.Length > 0;
        separatorText.Object.Active = hasThreshold;
        thresholdText.Object.Active = hasThreshold;
    }

    public void SetValueText(IReadOnlyList<string> texts) => SetValueText(EntryOf(texts, 0), EntryOf(texts, 1));

    /// <summary>Shows one text as a name, or two texts as the current value and the target value.</summary>
    public void SetText(IReadOnlyList<string> texts)
    {
        SetBlank();
        if (texts.Count == 2 && texts[1].Length > 0)
            SetValueText(texts);
        else if (texts.Count is 1 or 2)
            SetLabelText(texts[0]);
    }

    static string EntryOf(IReadOnlyList<string> texts, int index) => index < texts.Count ? texts[index] ?? "" : "";
}
