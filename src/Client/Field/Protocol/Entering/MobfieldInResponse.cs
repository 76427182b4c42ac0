/// <summary>
/// Response to the request to enter a map. Result 16 means success, 6 sends the client to another server process, and 3 means that the
/// channel is full.
/// </summary>
public class MobfieldInResponse : ResponsePacket
{
    public int inResult;
    public int inCharacterNumber;
    public SeatNo inSeatNumber;
    public int inFieldNumber;

    /// <summary>ID of the map that is loaded and shown. The map's NPCs are those of <see cref="inFieldNumber"/>.</summary>
    public int inFieldGeometryNumber;
    public Vector3 inPos, inRot;
    public ExtendFieldInfoPacket.PortalInfo[]? portalInfoS = [];
    public int[]? mob_idS = [];
    public int? maxRandomFloor, maxRandomFloor2;
    public int? in_world_channel;
    public int inPort;
    public int? startMobSeatNo;
    public int etcAttrFlags;
    public bool isEnableHomeReturnIcon;

    /// <summary>
    /// Each of these properties tests one bit of etcAttrFlags. For example, 5 is 1 + 4, so the
    /// first and third are true and the second is false.
    /// </summary>
    public bool ExistLumoTeam => (etcAttrFlags & 1) != 0;
    public bool ExistEvent201509 => (etcAttrFlags & 2) != 0;
    public bool ExistDyxGuildBattle => (etcAttrFlags & 4) != 0;

    /// <summary>
    /// Body reads each portal with this method. MobfieldInResponseV2 overrides it to read an ID and
    /// an arrival position first; the rest of the packet stays the same.
    /// </summary>
    protected virtual Record<ExtendFieldInfoPacket.PortalInfo> Portal => ExtendFieldInfoPacket.Portal;

    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        // These results carry at most a map number and a port, and both may be missing. Other
        // results except success have no further fields.
        if (inResult is 1 or 6)
        {
            if (c.More())
                c.I32(ref inFieldNumber);
            if (c.More())
                c.I32(ref inPort);
        }
        else if (inResult == (int)ServerApiResult.GAMEAPIRESULT_OK)
            Entered(c);
    }

    void Entered(Codec c)
    {
        c.I32(ref inCharacterNumber);
        c.SeatNoLo(ref inSeatNumber);
        c.I32(ref inFieldNumber);
        c.Vector3(ref inPos);
        c.Vector3(ref inRot);
        // Limits received coordinates to the range of an int, so an infinite one becomes about 2.1
        // billion. Values being written stay unchanged.
        if (c.Reading)
            inPos = Vector3.Clamp(inPos, new(int.MinValue), new(int.MaxValue));
        if (c.More())
        {
            c.List8(ref portalInfoS, Portal);
            c.List8(ref mob_idS, (c, ref id) => c.I32(ref id));
        }
        // The optional fields have no markers and are recognised only by their position, so their
        // order must not change. A packet that ends early leaves the later ones at their defaults.
        Optional(c, ref maxRandomFloor, (c, ref value) => c.I32(ref value));
        Optional(c, ref maxRandomFloor2, (c, ref value) => c.I32(ref value));
        Optional(c, ref in_world_channel, (c, ref value) => c.I8(ref value));
        // Zero and negative channels count as no channel.
        if (in_world_channel <= 0)
            in_world_channel = null;
        // Without a separate geometry number, the map that is shown is the entered map itself.
        if (c.More())
            c.I32(ref inFieldGeometryNumber);
        else
            inFieldGeometryNumber = inFieldNumber;
        Optional(c, ref startMobSeatNo, (c, ref value) => c.U16(ref value));
        // Adds the upper part of the seat number whose lower part was read near the start.
        if (c.More())
            c.SeatNoHi(ref inSeatNumber);
        if (c.More())
            c.U8(ref etcAttrFlags);
        if (c.More())
            c.Bool(ref isEnableHomeReturnIcon);
    }

    /// <summary>
    /// A Record&lt;int&gt; cannot take a nullable field, so the number goes through a local
    /// variable. If no data is left, the field keeps its value.
    /// </summary>
    static void Optional(Codec c, ref int? value, Record<int> record)
    {
        if (!c.More())
            return;
        var number = value ?? 0;
        record(c, ref number);
        value = number;
    }
}
