/// <summary>
/// Carries the player's yes or no to target_chara_no's friend request; the response declares no
/// further fields.
/// </summary>
public sealed class FrinedAnswerRequest(int target_chara_no, bool yes) : RequestPacket
{
    public int target_chara_no = target_chara_no;
    public bool yes = yes;

    public override void Body(Codec c)
    {
        c.I32(ref target_chara_no);
        c.Bool(ref yes);
    }
}

public sealed class FriendAnswerRespons : ResultResponsePacket;
