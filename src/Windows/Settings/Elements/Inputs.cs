namespace Config;

public class ConfigElement_Toggle(
    Action<bool>? clickAction = null, Func<bool>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "")
    : ConfigInput<bool>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.Toggle;
}

/// <summary>A choice between several options. The value is the index of the chosen one.</summary>
public class ConfigElement_RadioBox(
    Action<int>? clickAction = null, Func<int>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "",
    string[]? buttonLabels = null) : ConfigInput<int>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.RadioBox;
    public string[] buttonLabels { get; set; } = buttonLabels ?? [];
}

/// <summary>Options that can be combined. The value has one bit for each.</summary>
public class ConfigElement_CheckBox(
    Action<int>? clickAction = null, Func<int>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "",
    string[]? buttonLabels = null) : ConfigInput<int>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.CheckBox;
    public string[] buttonLabels { get; set; } = buttonLabels ?? [];
}

/// <summary>A slider with a value from 0 to 1.</summary>
public class ConfigElement_Slider(
    Action<float>? clickAction = null, Func<float>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "",
    string minLabel = "", string maxLabel = "") : ConfigInput<float>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.Slider;
    public string minLabel { get; set; } = minLabel;
    public string maxLabel { get; set; } = maxLabel;
}

/// <summary>A slider with fixed steps. The value is the index of the step, from 0.</summary>
public class ConfigElement_StepSlider(
    Action<int>? clickAction = null, Func<int>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "",
    string[]? stepLabels = null) : ConfigInput<int>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.StepSlider;
    public string[] stepLabels { get; set; } = stepLabels ?? [];
}

public class ConfigElement_InputText(
    Action<string>? clickAction = null, Func<string>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "",
    int maxChara = 0, string placeHolder = "", int contentType = 0) : ConfigInput<string>(clickAction, loadValue, loadEditable, titleLabel)
{
    public override ConfigType type => ConfigType.InputText;
    public int maxChara { get; set; } = maxChara;
    public string placeHolder { get; set; } = placeHolder;
    public int contentType { get; set; } = contentType;
    public string lastInputText { get; set; } = "";

    public void OnClickAction(string text)
    {
        lastInputText = text;
        clickAction?.Invoke(text);
    }
}

/// <summary>A range whose minimum and maximum are typed in.</summary>
public class ConfigElement_RangeInput(
    Action<string>? clickAction_Min = null, Action<string>? clickAction_Max = null, Func<string>? loadValueMin = null, Func<string>? loadValueMax = null,
    Func<ConfigEditableType>? loadEditable = null, string titleLabel = "", int maxChara = 0, int contentType = 0) : IConfigElement
{
    public class ValueResetEvent : GameEvent<string, string>;

    public ConfigType type => ConfigType.RangeInput;
    public ValueResetEvent onResetValue { get; } = new();
    public EditableChangeEvent onEditableChanged { get; } = new();
    public Action<string>? clickAction_Min { get; set; } = clickAction_Min;
    public Action<string>? clickAction_Max { get; set; } = clickAction_Max;
    public Func<string> loadValueMin { get; set; } = loadValueMin!;
    public Func<string> loadValueMax { get; set; } = loadValueMax!;
    public string titleLabel { get; set; } = titleLabel;
    public int maxChara { get; set; } = maxChara;
    public int contentType { get; set; } = contentType;
    public Func<ConfigEditableType> loadEditable { get; set; } = loadEditable!;

    public void ValueUpdate()
    {
        onResetValue.Raise(loadValueMin(), loadValueMax());
        onEditableChanged.Raise(loadEditable());
    }
}
