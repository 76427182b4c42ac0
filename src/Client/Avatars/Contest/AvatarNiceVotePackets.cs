/// <summary>Gives a like to a character's entry in the current costume contest.</summary>
public sealed class AvatarNiceVoteRequest(int characterNo) : RequestPacket
{
    public int characterNo = characterNo;

    public override void Body(Codec c) => c.I32(ref characterNo);
}

public sealed class AvatarNiceVoteResponse : ResultResponsePacket;

/// <summary>Asks whether the player has already liked a character's entry.</summary>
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
