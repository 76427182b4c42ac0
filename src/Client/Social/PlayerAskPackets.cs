/// <summary>Base class of the requests that another player can accept or refuse, such as invitations.</summary>
public abstract class PlayerAskRequest(int target_chara_no, string? message) : RequestPacket
{
    public int target_chara_no = target_chara_no;
    public string? message = message;

    /// <summary>The request never times out, because the other player may take any time to answer.</summary>
    public override double patience => double.PositiveInfinity;

    public override void Body(Codec c)
    {
        c.I32(ref target_chara_no);
        c.Str8(ref message);
    }
}

/// <summary>Base class of the responses to requests that another player can accept or refuse.</summary>
public abstract class PlayerAskRespons : ResponsePacket
{
    public ServerApiResult result;
    public bool userResult;
    public int charactor_no;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref userResult);
        c.I32(ref charactor_no);
    }
}

/// <summary>Base class of the requests that other players send to the player, such as invitations.</summary>
public abstract class PlayerPromptRespons : ResponsePacket
{
    public int charactor_no;
    public string? charactor_name = "";
    public string? message = "";

    public override void Body(Codec c)
    {
        c.I32(ref charactor_no);
        c.Str8(ref charactor_name);
        c.Str8(ref message);
    }
}
