namespace Config;

/// <summary>A group of the player's settings. New objects hold the saved values, or the defaults.</summary>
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
    /// Loads groups that are always saved completely. The marker is a key that exists once the group was saved; until then the defaults are
    /// saved.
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

    /// <summary>Lists the fields of the group with their keys and defaults.</summary>
    protected virtual void Fields(SettingRows rows)
    {
    }
}
