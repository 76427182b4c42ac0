namespace Config.Window;

/// <summary>Displays a row of a settings page and reports the player's changes.</summary>
public abstract class ConfigComponent : Component
{

    public ConfigEditableType editableType { get; private set; }

    public abstract ConfigType configType { get; }

    public static ConfigComponent Create(SceneObject parent, IConfigElement element)
    {
        var component = UIUtil.CreateUI<ConfigComponent>($"GELM/Config/ConfigComponent_{element.type}", parent);
        component.SetInfo(element);
        return component;
    }

    public static ConfigComponent[] Create(SceneObject parent, IConfigElement[] elements)
    {
        ConfigComponent[] rows = [.. elements.Select(element => Create(parent, element))];
        // Sliders end to the left of switches, so keys and pad would go from one switch to the next and pass them by.
        var above = default(Selectable);
        foreach (var row in rows)
        {
            var controls = row.Object.GetAllBelow<Selectable>();
            if (controls is [var control] && above is not null && control is Slider != above is Slider)
                (above.Navigation.Down, control.Navigation.Up) = (control, above);
            above = controls is [var only] ? only : controls is [] ? above : null;
        }
        return rows;
    }

    public abstract void SetInfo(IConfigElement element);

    public virtual void SetEditable(ConfigEditableType type)
    {
        if (type == editableType)
            return;
        editableType = type;
        Object.Active = type != ConfigEditableType.Hide;
        this.GroupState.Interactable = type != ConfigEditableType.Grayout;
        this.GroupState.Alpha = this.GroupState.Interactable ? 1 : 0.5f;
    }

    protected void FollowEditable(EditableChangeEvent changed, Func<ConfigEditableType> loadEditable)
    {
        // The event handler is removed with this component, because the page's data live longer than the rows that show them.
        Follow(changed, SetEditable);
        SetEditable(loadEditable());
    }
}

/// <summary>Displays a row with a single value.</summary>
public abstract class ConfigComponent<T> : ConfigComponent
{
    [Bound] Text? _titleLabel;

    /// <summary>Shows a value without reporting it as a change by the player.</summary>
    public abstract void OnResetValue(T value);

    protected void Follow(ConfigElement<T> element, string title = "")
    {
        if (_titleLabel.Exists())
            _titleLabel.Value = title;
        OnResetValue(element.loadValue());
        Follow(element.onResetValue, OnResetValue);
        FollowEditable(element.onEditableChanged, element.loadEditable);
    }
}
