namespace Config.Window;

public sealed class ConfigComponent_InputText : ConfigComponent<string>
{
    [Bound] InputField _input = null!;

    public override ConfigType configType => ConfigType.InputText;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_InputText)element;
        _input.CharacterLimit = info.maxChara;
        _input.ContentType = (ContentType)info.contentType;
        if (_input.Placeholder is Text hint)
            hint.Value = info.placeHolder;
        Follow(info, info.titleLabel);
        _input.OnEndEdit.Add(info.OnClickAction);
    }

    public override void OnResetValue(string value) => _input.SetSilently(value);
}

public sealed class ConfigComponent_RangeInput : ConfigComponent
{
    [Bound] Text _titleLabel = null!;
    [Bound] InputField _inputMin = null!;
    [Bound] InputField _inputMax = null!;

    public override ConfigType configType => ConfigType.RangeInput;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_RangeInput)element;
        _titleLabel.Value = info.titleLabel;
        foreach (var input in (InputField[])[_inputMin, _inputMax])
        {
            input.CharacterLimit = info.maxChara;
            input.ContentType = (ContentType)info.contentType;
        }
        OnResetValue(info.loadValueMin(), info.loadValueMax());
        _inputMin.OnEndEdit.Add(text => info.clickAction_Min?.Invoke(text));
        _inputMax.OnEndEdit.Add(text => info.clickAction_Max?.Invoke(text));
        Follow(info.onResetValue, OnResetValue);
        FollowEditable(info.onEditableChanged, info.loadEditable);
    }

    void OnResetValue(string min, string max)
    {
        _inputMin.SetSilently(min);
        _inputMax.SetSilently(max);
    }
}
