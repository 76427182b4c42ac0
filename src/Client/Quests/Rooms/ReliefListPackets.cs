/// <summary>Starts or ends the leader's request for help in a quest room.</summary>
public sealed class ReliefSetingsRequestPacket(long room_uid, bool relief) : RequestPacket
{
    public long room_uid = room_uid;
    public bool relief = relief;

    public override void Body(Codec c)
    {
        c.I64(ref room_uid);
        c.Bool(ref relief);
    }
}

public sealed class ReliefSetingsResponsePacket : ResultResponsePacket;

public sealed class ReliefListRequestPacket : EmptyRequestPacket;

/// <summary>Quest rooms in which players have asked for help.</summary>
public sealed class ReliefListResponsePacket : ResponsePacket
{
    public ReliefInfo[]? infoS = [];

    public override void Body(Codec c) => c.List32(ref infoS, (c, ref info) => info.Body(c));

    public struct ReliefInfo
    {
        public long room_uid;
        public int questNo;
        public int createCharacterNo;
        public int currentJoin, maxJoin;
        public int baseFieldNo, crossFieldNo;
        public int portNo;

        internal void Body(Codec c)
        {
            c.I64(ref room_uid);
            c.I32(ref questNo);
            c.I32(ref createCharacterNo);
            c.I32(ref currentJoin);
            c.I32(ref maxJoin);
            c.I32(ref baseFieldNo);
            c.I32(ref crossFieldNo);
            c.I32(ref portNo);
        }
    }
}
