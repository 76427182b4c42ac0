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
    public virtual void Replace(ConfigBase config) => SettingRows.Copy(config.Fields, Fields);

    /// <summary>Names the fields that are stored under flat keys.</summary>
    protected virtual void Fields(SettingRows rows)
    {
    }
}
