public sealed class FieldSpecialElement : ITableRecord
{
    static readonly Dictionary<string, FieldSpecialElement> _slots = new()
    {
        [nameof(SystemFieldLoby)] = new() { fieldId = 10001 },
        [nameof(SystemFieldLobyB)] = new() { fieldId = 10002 },
        [nameof(SystemFieldLobyC)] = new() { fieldId = 10003 },
        [nameof(SystemFieldPvpReception)] = new() { fieldId = 10004 },
        [nameof(SystemFieldSiegeReception)] = new() { fieldId = 10005 },
        [nameof(SystemFieldQueDunReception)] = new() { fieldId = 1001 },
        [nameof(SystemFieldNonRulePvpReception)] = new() { fieldId = 11047 },
    };

    public int type;
    public int fieldId;
    public int entransId;
    public string hightMapPath = "";
    public Vector3 pos;
    public string type_name = "";

    public static FieldSpecialElement SystemFieldLoby => _slots[nameof(SystemFieldLoby)];
    public static FieldSpecialElement SystemFieldLobyB => _slots[nameof(SystemFieldLobyB)];
    public static FieldSpecialElement SystemFieldLobyC => _slots[nameof(SystemFieldLobyC)];
    public static FieldSpecialElement SystemFieldPvpReception => _slots[nameof(SystemFieldPvpReception)];
    public static FieldSpecialElement SystemFieldSiegeReception => _slots[nameof(SystemFieldSiegeReception)];
    public static FieldSpecialElement SystemFieldQueDunReception => _slots[nameof(SystemFieldQueDunReception)];
    public static FieldSpecialElement SystemFieldNonRulePvpReception => _slots[nameof(SystemFieldNonRulePvpReception)];

    public void Fields(RecordCodec c)
    {
        c.I32(ref type);
        c.I32(ref fieldId, "Fields");
        c.U8(ref entransId);
        c.Str8(ref hightMapPath);
        c.Vector(ref pos);
        c.Skip(4);
        c.Str8(ref type_name);
    }

    /// <summary>Uses this record for the system map with the same name (such as the lobby), instead of the default.</summary>
    internal void FillSlot()
    {
        if (_slots.ContainsKey(type_name))
            _slots[type_name] = this;
    }
}
