using static InputController;

namespace Config.Window;

public sealed class ConfigComponent_InputKeyTest : ConfigComponent<InputSource?>
{
    [Bound] Image _valueImage = null!;
    [Bound] Image _thresholdImage = null!;
    InputSource? source;

    public override ConfigType configType => ConfigType.InputKeyTest;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_InputKeyTest)element;
        Follow(info, info.titleLabel);
    }

    public override void OnResetValue(InputSource? value)
    {
        source = value;
        _valueImage.Object.Active = source is not null;
        _thresholdImage.Object.Active = source is InputSource_Axis;
    }

    protected override void OnUpdate()
    {
        if (source is null)
            return;
        _valueImage.FillAmount = source is InputSource_Axis axis ? axis.nonThresholdedValue01 : source.value01;
        _valueImage.Alpha = source.isPress ? 1 : 0.5f;
        if (source is InputSource_Axis { threshold: var threshold })
        {
            _thresholdImage.Object.Rect.SetAnchorMinX(threshold);
            _thresholdImage.Object.Rect.SetAnchorMaxX(threshold);
        }
    }
}
