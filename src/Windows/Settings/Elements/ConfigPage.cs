namespace Config;

/// <summary>A page of settings, row by row, for any window.</summary>
public class ConfigPage(string titleLabel = "", IConfigElement[]? elements = null, UiWindowNameEnum helpbook = UiWindowNameEnum.Unknown)
{
    public string titleLabel { get; set; } = titleLabel;
    public IConfigElement[] elements { get; set; } = elements ?? [];

    /// <summary>The window whose help explains the page.</summary>
    public UiWindowNameEnum helpbook { get; set; } = helpbook;

    /// <summary>The picture on the page's tab, if it has one.</summary>
    public string iconName { get; init; } = "";

    public void ValueUpdate()
    {
        foreach (var element in elements)
            element.ValueUpdate();
    }
}
