namespace Config.Window;

public sealed class ConfigComponent_Toggle : ConfigComponent<bool>
{
    [Bound] Toggle _toggle = null!;

    public override ConfigType configType => ConfigType.Toggle;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_Toggle)element;
        Follow(info, info.titleLabel);
        _toggle.OnValueChanged.Add(on => info.clickAction?.Invoke(on));
    }

    public override void OnResetValue(bool value) => _toggle.SetSilently(value);
}

public sealed class ConfigComponent_RadioBox : ConfigComponent<int>
{
    [Bound] ToggleGroup _toggleGroup = null!;
    [Bound] Toggle _boxes = null!;
    Toggle[] _choices = [];

    public override ConfigType configType => ConfigType.RadioBox;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_RadioBox)element;
        _choices = ToggleRow.Create(_boxes, info.buttonLabels, (index, isOn) =>
        {
            if (isOn)
                info.clickAction?.Invoke(index);
        });
        Follow(info, info.titleLabel);
    }

    public override void OnResetValue(int value)
    {
        if (value >= 0 && value < _choices.Length)
            _choices[value].SetSilently(true);
        else
            _toggleGroup.SwitchAllOff(raises: false);
    }
}

public sealed class ConfigComponent_CheckBox : ConfigComponent<int>
{
    [Bound] Toggle _boxes = null!;
    Toggle[] _choices = [];

    public override ConfigType configType => ConfigType.CheckBox;
    public int bitMask { get; private set; }

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_CheckBox)element;
        _choices = ToggleRow.Create(_boxes, info.buttonLabels, (index, isOn) =>
        {
            bitMask = isOn ? bitMask | 1 << index : bitMask & ~(1 << index);
            info.clickAction?.Invoke(bitMask);
        });
        Follow(info, info.titleLabel);
    }

    public override void OnResetValue(int value)
    {
        bitMask = value;
        for (var i = 0; i < _choices.Length; i++)
            _choices[i].SetSilently((value & 1 << i) != 0);
    }
}

static class ToggleRow
{
    /// <summary>Creates a row of boxes, one for each label. The first box is the one in the template.</summary>
    public static Toggle[] Create(Toggle first, string[] labels, Action<int, bool> changed)
    {
        first.Object.Active = labels.Length > 0;
        Toggle[] boxes = [.. labels.Select((_, index) => index == 0 ? first : first.AddCopy())];
        for (var i = 0; i < boxes.Length; i++)
        {
            var index = i;
            boxes[i].Object.GetBelow<Text>()!.Value = labels[i];
            boxes[i].OnValueChanged.Add(isOn => changed(index, isOn));
        }
        return boxes;
    }
}
