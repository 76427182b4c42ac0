public sealed class FacebookGainCheckRequest : EmptyRequestPacket;

/// <summary>Which rewards for reviewing the game the player has already received.</summary>
public sealed class FacebookGainCheckResponse : ResponsePacket
{
    public bool facebook, google_review;
    public bool ios_review = true;

    public override void Body(Codec c)
    {
        c.Bool(ref facebook);
        c.Bool(ref google_review);
        if (c.More())
            c.Bool(ref ios_review);
    }
}
