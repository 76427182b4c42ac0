namespace Config;

// Drawing qualities. Eleven kinds of objects have a separate quality; a preset sets all of them.
public partial class GraphicConfig
{
    enum Thing { MyPlayer, Guild, Friend, Party, OtherPlayer, Pet, Npc, Monster, Map, Effect, Image }

    readonly QualityType[] _qualities = [.. Enumerable.Repeat(QualityType.Middle, Enum.GetValues<Thing>().Length)];

    public PresetType preset
    {
        get;
        set
        {
            field = value;
            LoadQualityDetail(value);
        }
    }

    public QualityType quality_MyPlayer { get => this[Thing.MyPlayer]; set => this[Thing.MyPlayer] = value; }
    public QualityType quality_Guild { get => this[Thing.Guild]; set => this[Thing.Guild] = value; }
    public QualityType quality_Friend { get => this[Thing.Friend]; set => this[Thing.Friend] = value; }
    public QualityType quality_Party { get => this[Thing.Party]; set => this[Thing.Party] = value; }
    public QualityType quality_OtherPlayer { get => this[Thing.OtherPlayer]; set => this[Thing.OtherPlayer] = value; }
    public QualityType quality_Pet { get => this[Thing.Pet]; set => this[Thing.Pet] = value; }
    public QualityType quality_Npc { get => this[Thing.Npc]; set => this[Thing.Npc] = value; }
    public QualityType quality_Monster { get => this[Thing.Monster]; set => this[Thing.Monster] = value; }
    public QualityType quality_Map { get => this[Thing.Map]; set => this[Thing.Map] = value; }
    public QualityType quality_Effect { get => this[Thing.Effect]; set => this[Thing.Effect] = value; }
    public QualityType quality_Image { get => this[Thing.Image]; set => this[Thing.Image] = value; }

    QualityType this[Thing thing]
    {
        get => _qualities[(int)thing];
        set => _qualities[(int)thing] = HasLow(thing) ? Clamp3Step(value) : Clamp2Step(value);
    }

    public static QualityType Clamp3Step(QualityType quality) => quality is > QualityType.None and <= QualityType.High ? quality : QualityType.Low;
    public static QualityType Clamp2Step(QualityType quality) => quality == QualityType.High ? quality : QualityType.Middle;

    /// <summary>
    /// Whether a change of these settings requires a new login, because the models of NPCs are loaded together with the map.
    /// </summary>
    public bool IsRequestRelogin(GraphicConfig newConfig) => quality_Npc == QualityType.Low != (newConfig.quality_Npc == QualityType.Low);

    public void RevertReloginSetting(GraphicConfig newConfig) => preset = newConfig.preset;

    public void LoadQualityDetail(PresetType type)
    {
        foreach (var thing in Enum.GetValues<Thing>())
            this[thing] = type switch
            {
                PresetType.Low => thing == Thing.MyPlayer ? QualityType.Middle : QualityType.Low,
                PresetType.High => QualityType.High,
                PresetType.Custom => (QualityType)Preferences.GetInt(KeyOf(thing), (int)this[thing]),
                _ => QualityType.Middle,
            };
    }

    void SaveQualities()
    {
        foreach (var thing in Enum.GetValues<Thing>())
            Preferences.Set(KeyOf(thing), (int)this[thing]);
    }

    static bool HasLow(Thing thing) => thing is not (Thing.Pet or Thing.Monster or Thing.Map or Thing.Effect);
    static string KeyOf(Thing thing) => $"GraphicQuality_{thing}";
}
