/// <summary>Table of all effects.</summary>
public sealed class EffectData : DataParseImmediateDicAbstract<string, EffectElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, effect => effect.effect_id);

    public EffectElement? Find(string effectId) => effectId.Length == 0 ? null : FindInternal(effectId);

    /// <summary>Effects that must be loaded before a fight between players.</summary>
    public List<EffectElement> GetNecessaryPvPEffects() => FindAllInternal(effect => effect.necessary_pvp);

    /// <summary>Effects that stay in memory all the time.</summary>
    public List<EffectElement> GetSystemEffects() => FindAllInternal(effect => effect.is_sys_effect);
    public List<EffectElement> GetFirstLoadElements() => FindAllInternal(effect => effect.is_load_first);
    public List<EffectElement> GetAfterLoadElements() => FindAllInternal(effect => effect is { is_sys_effect: true, is_load_first: false });
}

public sealed class EffectElement : ITableRecord
{
    public const byte POSITION_TYPE_NONE = 0, POSITION_TYPE_COORDINATES = 1, POSITION_TYPE_VECTOR_LENGTH = 2;

    public string effect_id = "";
    public string effect_path = "/", low_effect_path = "";
    public bool necessary_pvp, is_sys_effect;
    public bool is_load_first = true;
    public byte camera_look_type;

    /// <summary>Point at which the camera looks: either coordinates, or two angles and a distance.</summary>
    public float camera_look_x, camera_look_y, camera_look_z;

    /// <summary>Point at which the camera looks while the player's own character shows the effect.</summary>
    public Vector3 GetLooksPosition() => camera_look_type switch
    {
        POSITION_TYPE_COORDINATES => new(camera_look_x, camera_look_y, camera_look_z),
        POSITION_TYPE_VECTOR_LENGTH => AttackTest.polarCoord2cartesianCoord(
            camera_look_z, float.DegreesToRadians(camera_look_y), float.DegreesToRadians(camera_look_x)),
        _ => default,
    };

    public void Fields(RecordCodec c)
    {
        c.Str8(ref effect_id);
        effect_path = $"{c.Str8("directory")}/{c.Str8("file")}";
        c.Refer("file", "effects", effect_path);
        c.Bool(ref necessary_pvp);
        var directory = c.Str8("low_directory");
        var file = c.Str8("low_file");
        low_effect_path = directory.Length > 0 && file.Length > 0 ? $"{directory}/{file}" : "";
        if (low_effect_path.Length > 0)
            c.Refer("low_file", "effects", low_effect_path);
        c.Bool(ref is_sys_effect);
        c.Bool(ref is_load_first);
        c.U8(ref camera_look_type);
        c.F32(ref camera_look_x);
        c.F32(ref camera_look_y);
        c.F32(ref camera_look_z);
    }
}
