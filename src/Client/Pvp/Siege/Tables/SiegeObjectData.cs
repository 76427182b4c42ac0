using System.Globalization;

/// <summary>Table of the objects in forts during a siege, such as gates and guardians.</summary>
public sealed class SiegeObjectData : DataParseAllDicAbstract<int, SiegeObjectElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, thing => thing.id);

    public SiegeObjectElement? FindByID(int id) => FindInternal(id);

    /// <summary>
    /// Returns objects that belong together: gates and the spot where they can be repaired, or guardians and the spot where they can be
    /// revived.
    /// </summary>
    public List<SiegeObjectElement> FindByPortalNo(int portalID) => FindAllInternal(thing => thing.portalNo == portalID);

    public List<SiegeObjectElement> FindAll(int fieldNo) => FindAllInternal(thing => thing.fieldNo == fieldNo);
}

public sealed class SiegeObjectElement : ITableRecord
{
    public const string CORE = "Core", GateDef = "GateDef", RegenePoint = "RegenePoint", Gardian = "Gardian", GuildGardian = "GuildGardian";

    const int VersionWithLists = 2;

    public int id;

    /// <summary>Type of the object. It is one of the constants in this class.</summary>
    public string var_name = "";
    public int fieldNo;
    public Vector3[] positions = new Vector3[1];

    /// <summary>Direction in degrees for each position at which the object stands.</summary>
    public float[] rotates = new float[1];
    public int portalNo;
    public int[] MobNos = new int[1];
    public string ex_attrA = "", ex_attrB = "";

    public bool isEnableRegenePoint => var_name == RegenePoint && positions.Length > 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref var_name);
        c.I32(ref fieldNo, "Fields");
        c.Vector(ref positions[0], "position");
        c.F32(ref rotates[0], "rotate");
        c.I32(ref portalNo);
        c.I32(ref MobNos[0], "Monsters", "MobNo");
        c.Str8(ref ex_attrA);
        c.Str8(ref ex_attrB);
        c.Skip(12);
        if (c.buildVersion < VersionWithLists)
            return;
        MobNos = [.. Pieces(c.Str16(nameof(MobNos))).Select(text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var no) ? no : 0)];
        c.Refer(nameof(MobNos), "Monsters", MobNos);
        var x = Numbers(c.Str16("x"));
        var y = Numbers(c.Str16("y"));
        var z = Numbers(c.Str16("z"));
        positions = new Vector3[Math.Max(x.Length, Math.Max(y.Length, z.Length))];
        for (var i = 0; i < Math.Min(x.Length, Math.Min(y.Length, z.Length)); i++)
            positions[i] = new(x[i], y[i], z[i]);
        rotates = Numbers(c.Str16(nameof(rotates)));
    }

    static float[] Numbers(string text) =>
        [.. Pieces(text).Select(piece => float.TryParse(piece, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    static string[] Pieces(string text) => text.Split('&', StringSplitOptions.RemoveEmptyEntries);
}
