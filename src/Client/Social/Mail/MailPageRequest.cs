/// <summary>Base class of the requests for a page of a long list of letters.</summary>
public abstract class MailPageRequest : RequestPacket
{
    /// <summary>Index of the page's first letter in the list.</summary>
    public int fromIndex;
    public int maxCount;

    public override void Body(Codec c)
    {
        c.I16(ref fromIndex);
        c.I16(ref maxCount);
    }
}

public sealed class FriendMailRequestPacket : MailPageRequest;

public sealed class FriendSendMailRequestPacket : MailPageRequest;

public sealed class GuildMailRequestPacket : MailPageRequest;

public sealed class GuildSendMailRequestPacket : MailPageRequest;

public sealed class AllianceMailRequestPacket : MailPageRequest;

public sealed class AllianceSendMailRequestPacket : MailPageRequest;
