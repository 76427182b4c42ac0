/// <summary>Tells that the player likes the look with which a character takes part.</summary>
public sealed class AvatarNiceVoteRequest(int characterNo) : RequestPacket
{
    public int characterNo = characterNo;

    public override void Body(Codec c) => c.I32(ref characterNo);
}

public sealed class AvatarNiceVoteResponse : ResultResponsePacket;

/// <summary>Asks whether the player has told so already.</summary>
public sealed class AvatarNiceIsVoteCheckRequest(int characterNo) : RequestPacket
{
    public int characterNo = characterNo;

    public override void Body(Codec c) => c.I32(ref characterNo);
}

public sealed class AvatarNiceIsVoteCheckResponse : ResponsePacket
{
    public bool isVote;

    public override void Body(Codec c) => c.Bool(ref isVote);
}
