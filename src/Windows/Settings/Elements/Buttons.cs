namespace Config;

/// <summary>A row with a button. Its value is the text on the button.</summary>
public class ConfigElement_Button(
    Action? clickAction = null, Func<string>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "")
    : ConfigElement<string>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.Button;
    public Action? clickAction { get; set; } = clickAction;
    public string titleLabel { get; set; } = titleLabel;
}

/// <summary>A row with several buttons, one for each text. The action receives the index of the pressed button.</summary>
public class ConfigElement_MultiButton(
    Action<int>? clickAction = null, Func<string[]>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "")
    : ConfigElement<string[]>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.MultiButton;
    public Action<int>? clickAction { get; set; } = clickAction;
    public string titleLabel { get; set; } = titleLabel;
}

public class ConfigElement_ImageButton(
    Action? clickAction = null, Func<string>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, Sprite? buttonImage = null,
    string nameText = "", string descText = "") : ConfigElement<string>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.ImageButton;
    public Action? clickAction { get; set; } = clickAction;
    public Sprite? buttonImage { get; set; } = buttonImage;
    public string nameText { get; set; } = nameText;
    public string descText { get; set; } = descText;
}
