/// <summary>
/// Asks for the former names of the character with the given number; the reply is one list whose
/// entries hold the time, the old name and the new name in that order, and it starts out as an
/// empty array instead of null.
/// </summary>
public sealed class ChangeNameGetHistoryRequest(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

/// <summary>Former names of a character.</summary>
public sealed class ChangeNameGetHistoryResponse : ResponsePacket
{
    public NameHistory[]? name_histroy = [];

    public struct NameHistory
    {
        /// <summary>Time of the change, in seconds since 1970.</summary>
        public int timestamp;
        public string? old_name, new_name;
    }

    public override void Body(Codec c) => c.List32(ref name_histroy, (c, ref change) =>
    {
        c.I32(ref change.timestamp);
        c.Str16(ref change.old_name);
        c.Str16(ref change.new_name);
    });
}
