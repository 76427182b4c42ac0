namespace Config.Window;

public sealed class ConfigComponent_Button : ConfigComponent<string>
{
    [Bound] Button _buttton = null!;

    public override ConfigType configType => ConfigType.Button;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_Button)element;
        Follow(info, info.titleLabel);
        _buttton.OnClick.Add(() => info.clickAction?.Invoke());
    }

    public override void OnResetValue(string value) => _buttton.Object.GetBelow<Text>()!.Value = value;
}

public sealed class ConfigComponent_MultiButton : ConfigComponent<string[]>
{
    [Bound] Button _buttton = null!;
    readonly List<Button> buttonList = [];
    Action<int>? clickAction;

    public override ConfigType configType => ConfigType.MultiButton;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_MultiButton)element;
        clickAction = info.clickAction;
        Follow(info, info.titleLabel);
    }

    public override void OnResetValue(string[] texts)
    {
        while (buttonList.Count < texts.Length)
            AddButton(buttonList.Count);
        for (var i = 0; i < buttonList.Count; i++)
        {
            buttonList[i].Object.Active = i < texts.Length;
            if (i < texts.Length)
                buttonList[i].Object.GetBelow<Text>()!.Value = texts[i];
        }
    }

    protected override void OnCreate() => _buttton.Object.Active = false;

    void AddButton(int index)
    {
        var button = _buttton.AddCopy();
        button.OnClick.Add(() => clickAction?.Invoke(index));
        buttonList.Add(button);
    }
}

public sealed class ConfigComponent_ImageButton : ConfigComponent<string>
{
    [Bound] Image _buttonImage = null!;
    [Bound] Text _nameLabel = null!;
    [Bound] Text _descText = null!;
    [Bound] Button _buttton = null!;
    [Bound] Text _buttonLabel = null!;

    public override ConfigType configType => ConfigType.ImageButton;

    public override void SetInfo(IConfigElement element)
    {
        var info = (ConfigElement_ImageButton)element;
        _nameLabel.Value = info.nameText;
        _descText.Value = info.descText;
        _buttonImage.Sprite = info.buttonImage;
        _buttonImage.Object.Active = info.buttonImage is not null;
        Follow(info);
        _buttton.OnClick.Add(() => info.clickAction?.Invoke());
    }

    public override void OnResetValue(string value) => _buttonLabel.Value = value;
}
