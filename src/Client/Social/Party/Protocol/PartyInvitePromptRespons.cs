/// <summary>Invitation to another player's party.</summary>
public sealed class PartyInvitePromptRespons : PlayerPromptRespons
{
    public long party_no;

    public override void Body(Codec c)
    {
        base.Body(c);
        // The party number is optional; if the message ends before it, party_no stays 0.
        if (c.More())
            c.I64(ref party_no);
    }
}
