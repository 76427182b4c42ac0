namespace Config;

/// <summary>Data of a settings page with its rows. Any window can show it.</summary>
public class ConfigPage(string titleLabel = "", IConfigElement[]? elements = null, UiWindowNameEnum helpbook = UiWindowNameEnum.Unknown)
{
    public string titleLabel { get; set; } = titleLabel;
    public IConfigElement[] elements { get; set; } = elements ?? [];

    /// <summary>Window whose help page also explains this page.</summary>
    public UiWindowNameEnum helpbook { get; set; } = helpbook;

    /// <summary>Icon on the page's tab, if any.</summary>
    public string iconName { get; init; } = "";

    public void ValueUpdate()
    {
        foreach (var element in elements)
            element.ValueUpdate();
    }
}
