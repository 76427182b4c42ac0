namespace Config;

/// <summary>Room between rows, as a multiple of a row's height.</summary>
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

/// <summary>Explains the rows around it.</summary>
public class ConfigElement_TextBlock(Func<ConfigEditableType>? loadEditable = null, Func<string>? loadValue = null)
    : ConfigElement<string>(loadValue, loadEditable)
{
    public ConfigElement_TextBlock(Func<ConfigEditableType> loadEditable, string text) : this(loadEditable, () => text) { }

    public override ConfigType type => ConfigType.TextBlock;
}

/// <summary>The heading of the rows that follow.</summary>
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

/// <summary>Rows that scroll by themselves.</summary>
public class ConfigElement_List(Func<IConfigElement[]>? loadValue = null, Func<ConfigEditableType>? loadEditable = null)
    : ConfigElement<IConfigElement[]>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.List;
}

/// <summary>Rows that appear and go together.</summary>
public class ConfigElement_Group(Func<IConfigElement[]>? loadValue = null, Func<ConfigEditableType>? loadEditable = null)
    : ConfigElement<IConfigElement[]>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.Group;
}

/// <summary>Shows how far an input is pressed.</summary>
public class ConfigElement_InputKeyTest(
    Func<InputController.InputSource?>? loadValue = null, Func<ConfigEditableType>? loadEditable = null, string titleLabel = "")
    : ConfigElement<InputController.InputSource?>(loadValue, loadEditable)
{
    public override ConfigType type => ConfigType.InputKeyTest;
    public string titleLabel { get; set; } = titleLabel;
}
