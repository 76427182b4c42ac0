namespace Config.Window;

public sealed class ConfigComponent_Slider : ConfigComponent<float>
{
    [Bound] Text _minLabel = null!;
    [Bound] Text _maxLabel = null!;
    [Bound] Slider _slider = null!;

    public override ConfigType configType => ConfigType.Slider;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_Slider)element;
        _minLabel.Value = info.minLabel;
        _maxLabel.Value = info.maxLabel;
        Follow(info, info.titleLabel);
        _slider.OnValueChanged.Add(value => info.clickAction?.Invoke(value));
    }

    public override void OnResetValue(float value) => _slider.SetSilently(value);
}

public sealed class ConfigComponent_StepSlider : ConfigComponent<int>
{
    [Bound] LayoutRect _layoutGroup = null!;
    [Bound] Text _stepTexts = null!;
    [Bound] Slider _slider = null!;

    public override ConfigType configType => ConfigType.StepSlider;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_StepSlider)element;
        var last = Math.Max(0, info.stepLabels.Length - 1);
        _slider.WholeNumbers = true;
        _slider.Max = last;
        for (var i = 0; i < info.stepLabels.Length; i++)
        {
            var label = i == 0 ? _stepTexts : _stepTexts.AddCopy(_layoutGroup.Object);
            label.Value = info.stepLabels[i];
            // Each label is centred below its step.
            var place = last > 0 ? (float)i / last : 0;
            label.Object.Rect.SetAnchorMinX(place);
            label.Object.Rect.SetAnchorMaxX(place);
        }
        Follow(info, info.titleLabel);
        _slider.OnValueChanged.Add(value => info.clickAction?.Invoke((int)MathF.Round(value)));
    }

    public override void OnResetValue(int value) => _slider.SetSilently(value);
}
