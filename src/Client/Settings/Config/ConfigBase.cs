namespace Config;

/// <summary>A group of the player's settings. A new one holds what is stored, or the standard values.</summary>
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

    /// <summary>Takes over the values of another object of the same class.</summary>
    public virtual void Replace(ConfigBase config)
    {
        if (!GetType().IsInstanceOfType(config))
            throw new InvalidCastException($"{GetType().Name} cannot take over the values of {config.GetType().Name}.");
        SettingRows.Copy(config.Fields, Fields);
    }

    /// <summary>For groups that are stored whole from the first start on: this key tells whether they were.</summary>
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

    /// <summary>Names the fields that are stored under flat keys.</summary>
    protected virtual void Fields(SettingRows rows)
    {
    }
}
