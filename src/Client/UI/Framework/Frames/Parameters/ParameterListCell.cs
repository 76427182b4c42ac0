/// <summary>Shows a name with an icon, or a value with the one to reach, or nothing.</summary>
public class ParameterListCell : Component
{
    public static readonly Color barGray = new(64 / 255f, 64 / 255f, 64 / 255f, 0.6f), barClear = new(32 / 255f, 32 / 255f, 32 / 255f, 0.6f);

    [Bound] Image _backgroundImage = null!;
    [Bound] SceneObject _labelArea = null!;
    [Bound] Text _labelText = null!;
    [Bound] Image _labelImage = null!;
    [Bound] SceneObject _paramArea = null!;
    [Bound] Text _separatorText = null!;
    [Bound] Text _currentText = null!;
    [Bound] Text _thresholdText = null!;

    public Image backgroundImage => _backgroundImage;
    public SceneObject labelArea => _labelArea;
    public Text labelText => _labelText;
    public Image labelImage => _labelImage;
    public SceneObject paramArea => _paramArea;
    public Text separatorText => _separatorText;
    public Text currentText => _currentText;
    public Text thresholdText => _thresholdText;

    public void SetBackgroundColor(bool isGray) => _backgroundImage.Color = isGray ? barGray : barClear;

    public void SetBlank() => _labelImage.Object.Active = _labelArea.Active = _paramArea.Active = false;

    /// <summary>An empty icon name leaves its room free, none gives it to the text.</summary>
    public void SetLabelText(string title, string? iconImg)
    {
        SetBlank();
        _labelArea.Active = true;
        _labelText.Value = title;
        _labelImage.Object.Active = iconImg is not null;
        _labelImage.Enabled = !string.IsNullOrEmpty(iconImg);
        if (!string.IsNullOrEmpty(iconImg))
            SpritePackManager.instance.GetSprite(_labelImage, SpritePackManager.AtlasType.Icon, iconImg);
    }

    public void SetLabelText(string text) => SetLabelText(text, "");

    public void SetLabelText(IReadOnlyList<string> texts) => SetLabelText(EntryOf(texts, 0), EntryOf(texts, 1));

    public void SetHeaderLabelText(string title)
    {
        SetLabelText(title, null);
        _labelText.Alignment = Alignment.MiddleCenter;
    }

    public void SetValueText(string current, string threshold = "")
    {
        SetBlank();
        _paramArea.Active = true;
        _currentText.Value = current;
        _thresholdText.Value = threshold;
        _separatorText.Object.Active = _thresholdText.Object.Active = threshold.Length > 0;
    }

    public void SetValueText(IReadOnlyList<string> texts) => SetValueText(EntryOf(texts, 0), EntryOf(texts, 1));

    /// <summary>Two texts are a value with the one to reach, a single one is a name.</summary>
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
