namespace Config;

/// <summary>Data of a row on a settings page, without its display.</summary>
public interface IConfigElement
{
    ConfigType type { get; }

    /// <summary>Reads the current value again and shows it in the row.</summary>
    void ValueUpdate();
}

/// <summary>Base class of all rows with a value. Callbacks supply the value and whether it can be changed.</summary>
public abstract class ConfigElement<T>(Func<T>? loadValue, Func<ConfigEditableType>? loadEditable) : IConfigElement
{
    public class ValueResetEvent : GameEvent<T>;

    public abstract ConfigType type { get; }

    public ValueResetEvent onResetValue { get; } = new();
    public EditableChangeEvent onEditableChanged { get; } = new();

    public Func<T> loadValue { get; set; } = loadValue!;
    public Func<ConfigEditableType> loadEditable { get; set; } = loadEditable!;

    public void ValueUpdate()
    {
        onResetValue.Raise(loadValue());
        onEditableChanged.Raise(loadEditable());
    }
}

/// <summary>Base class of all rows whose value the player can change.</summary>
public abstract class ConfigInput<T>(Action<T>? clickAction, Func<T>? loadValue, Func<ConfigEditableType>? loadEditable, string titleLabel)
    : ConfigElement<T>(loadValue, loadEditable)
{
    public Action<T>? clickAction { get; set; } = clickAction;
    public string titleLabel { get; set; } = titleLabel;
}
