namespace Config.Window;

/// <summary>A page of settings inside a dialog or another window.</summary>
public sealed class ConfigWindow_Page : Component
{
    ConfigComponent[]? components;

    [field: Bound] public ScrollView scrollRect { get; } = null!;
    public ConfigPage? pageData { get; private set; }
    public bool initialized => components is not null;

    public void SetInfo(ConfigPage page) => pageData = page;

    public void ActivePage()
    {
        if (pageData is not null)
            components ??= ConfigComponent.Create(scrollRect.Content!.Object, pageData.elements);
    }

    public void DeletePage()
    {
        foreach (var component in components ?? [])
            component.Object.Destroy();
        components = null;
    }
}
