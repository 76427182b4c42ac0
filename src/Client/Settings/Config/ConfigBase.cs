namespace Config;

/// <summary>
/// Base class for a group of the player's settings. A new object contains the saved values, or the defaults if none are saved.
/// </summary>
public abstract class ConfigBase
{
    protected ConfigBase()
    {
        Default();
        Load();
    }

    public virtual void Load() => Fields(SettingRows.Load());

    public virtual void Save()
    {
        Fields(SettingRows.Save());
        Preferences.SaveSoon();
    }

    public virtual void Default() => Fields(SettingRows.Reset());

    /// <summary>Copies the values of another object of the same class.</summary>
    public virtual void Replace(ConfigBase config)
    {
        if (!GetType().IsInstanceOfType(config))
            throw new InvalidCastException($"{GetType().Name} cannot take over the values of {config.GetType().Name}.");
        SettingRows.Copy(config.Fields, Fields);
    }

    /// <summary>
    /// Loads a group of settings that is always saved as a whole. The marker is a key that exists once the group has been saved; if it is
    /// missing, the defaults are saved.
    /// </summary>
    protected void LoadWhole(string marker)
    {
        if (Preferences.Has(marker))
        {
            Fields(SettingRows.Load(isComplete: true));
            return;
        }
        Default();
        Save();
    }

    /// <summary>Lists the fields of the group, with the key and the default value of each.</summary>
    protected virtual void Fields(SettingRows rows)
    {
    }
}
