namespace Config.Window;

public sealed class ConfigComponent_Space : ConfigComponent
{
    [Bound] LayoutElement _element = null!;

    public override ConfigType configType => ConfigType.Space;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_Space)element;
        _element.PreferredHeight *= info.space;
        FollowEditable(info.onEditableChanged, info.loadEditable);
    }
}

public sealed class ConfigComponent_TextBlock : ConfigComponent<string>
{
    [Bound] Text _label = null!;

    public override ConfigType configType => ConfigType.TextBlock;

    public override void SetInfo(IConfigElement element) => Follow((ConfigElement_TextBlock)element);
    public override void OnResetValue(string value) => _label.Value = value;
}

public sealed class ConfigComponent_TextLine : ConfigComponent<string>
{
    [Bound] Text _label = null!;

    public override ConfigType configType => ConfigType.TextLine;

    public override void SetInfo(IConfigElement element) => Follow((ConfigElement_TextLine)element);
    public override void OnResetValue(string value) => _label.Value = value;
}

public sealed class ConfigComponent_TitleMessage : ConfigComponent<string>
{
    [Bound] Text titleText = null!;
    [Bound] Text messageText = null!;

    public override ConfigType configType => ConfigType.TitleMessage;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_TitleMessage)element;
        titleText.Value = info.titleLabel;
        Follow(info);
    }

    public override void OnResetValue(string value) => messageText.Value = value;
}
