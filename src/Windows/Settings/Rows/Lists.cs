namespace Config.Window;

public sealed class ConfigComponent_List : ConfigComponent<IConfigElement[]>
{
    [Bound] ScrollView _scrollRect = null!;
    ConfigComponent[] components = [];

    public override ConfigType configType => ConfigType.List;

    public override void SetInfo(IConfigElement element) => Follow((ConfigElement_List)element);

    public override void OnResetValue(IConfigElement[] value)
    {
        foreach (var component in components)
            component.Object.Destroy();
        components = Create(_scrollRect.Content!.Object, value);
    }
}

public sealed class ConfigComponent_Group : ConfigComponent<IConfigElement[]>
{
    ConfigComponent[] components = [];

    public override ConfigType configType => ConfigType.Group;

    public override void SetInfo(IConfigElement element) => Follow((ConfigElement_Group)element);

    public override void OnResetValue(IConfigElement[] value)
    {
        foreach (var component in components)
            component.Object.Destroy();
        components = Create(Object, value);
    }
}
