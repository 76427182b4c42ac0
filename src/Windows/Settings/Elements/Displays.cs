namespace Config;

/// <summary>Empty space between rows, as a multiple of a row's height.</summary>
public class ConfigElement_Space(Func<ConfigEditableType>? loadEditable = null, int space = 0) : IConfigElement
{
    public ConfigType type => ConfigType.Space;
    public EditableChangeEvent onEditableChanged { get; } = new();
    public int space { get; set; } = space;
    public Func<ConfigEditableType> loadEditable { get; set; } = loadEditable!;

    public void ValueUpdate()
    {
    }
}

/// <summary>A text that explains the rows around it.</summary>
public class ConfigElement_TextBlock(Func<ConfigEditableType>? loadEditable = null, Func<string>? loadValue = null)
    : ConfigElement<string>(loadValue, loadEditable)
{
    public ConfigElement_TextBlock(Func<ConfigEditableType> loadEditable, string text) : this(loadEditable, () => text) { }

    public override ConfigType type => ConfigType.TextBlock;
}

/// <summary>A heading for the rows that follow.</summary>
public class ConfigElement_TextLine(Func<ConfigEditableType>? loadEditable = null, Func<string>? loadValue = null)
    : ConfigElement<string>(loadValue, loadEditable)
{
    public ConfigElement_TextLine(Func<ConfigEditableType> loadEditable, string text) : this(loadEditable, () => text) { }

    public override ConfigType type => ConfigType.TextLine;
}

public class ConfigElement_TitleMessage(Func<ConfigEditableType>? loadEditable = null, string titleLabel = "", Func<string>? loadValue = null)
    : ConfigElement<string>(loadValue, loadEditable)
{
    public ConfigElement_TitleMessage(Func<ConfigEditableType> loadEditable, string titleLabel, string message)
        : this(loadEditable, titleLabel, () => message) { }

    public override ConfigType type => ConfigType.TitleMessage;
    public string titleLabel { get; set; } = titleLabel;
}

/// <summary>A scrolling list with rows of its own.</summary>
public class ConfigElement_List(Func<IConfigElement[]>? loadValue = null, Func<ConfigEditableType>? loadEditable = null)
    : ConfigElement<IConfigElement[]>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.List;
}

/// <summary>Rows that are shown and hidden together.</summary>
public class ConfigElement_Group(Func<IConfigElement[]>? loadValue = null, Func<ConfigEditableType>? loadEditable = null)
    : ConfigElement<IConfigElement[]>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.Group;
}

/// <summary>Shows how far a key or stick is pressed, so that players can test it.</summary>
public class ConfigElement_InputKeyTest(
    Func<InputController.InputSource?>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "")
    : ConfigElement<InputController.InputSource?>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.InputKeyTest;
    public string titleLabel { get; set; } = titleLabel;
}
