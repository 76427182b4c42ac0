namespace Config;

/// <summary>A row of a settings page, without its looks.</summary>
public interface IConfigElement
{
    ConfigType type { get; }

    /// <summary>Tells the row what holds now.</summary>
    void ValueUpdate();
}

/// <summary>What all rows share that show a value: they ask for it, and for whether it may be changed, each time.</summary>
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

/// <summary>A row with which the player changes its value.</summary>
public abstract class ConfigInput<T>(Action<T>? clickAction, Func<T>? loadValue, Func<ConfigEditableType>? loadEditable, string titleLabel)
    : ConfigElement<T>(loadValue, loadEditable)
{
    public Action<T>? clickAction { get; set; } = clickAction;
    public string titleLabel { get; set; } = titleLabel;
}
