/// <summary>Base class of the requests that change one letter.</summary>
public abstract class MailRequestAbstract : RequestPacket
{
    public MailGroup group;
    public long id;

    public override void Body(Codec c)
    {
        c.U8(ref group);
        c.I64(ref id);
    }
}

public sealed class MailDeleteRequest : MailRequestAbstract;

public sealed class MailDeleteResponse : ResultResponsePacket;

/// <summary>Takes the attached items out of a letter.</summary>
public sealed class MailGainItemRequest : MailRequestAbstract
{
    /// <summary>Number of items to take; 0 for all.</summary>
    public int amount;
    public bool to_garage;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I16(ref amount);
        c.Bool(ref to_garage);
    }
}

public sealed class MailGainItemResponse : ResultResponsePacket;

/// <summary>Marks a letter as protected or read. Null leaves a mark unchanged.</summary>
public sealed class MailModifyRequest : MailRequestAbstract
{
    const byte Unchanged = 255;

    public bool? protected_flg, already_flg;

    public override void Body(Codec c)
    {
        base.Body(c);
        Flag(c, ref protected_flg);
        Flag(c, ref already_flg);
    }

    static void Flag(Codec c, ref bool? flag)
    {
        var value = flag switch { true => 1, false => 0, _ => Unchanged };
        c.U8(ref value);
        flag = value == Unchanged ? null : value != 0;
    }
}

public sealed class MailModifyResponse : ResultResponsePacket;

/// <summary>Deletes sent letters from the sender's list only. The receivers keep them.</summary>
public abstract class DeleteSendMailRequest(int[] sendNos) : RequestPacket
{
    public int[]? sendNos = sendNos;

    public override void Body(Codec c) => c.List16(ref sendNos, (c, ref no) => c.I32(ref no));
}

public sealed class DeleteSendFriendMailRequestPacket(params int[] sendNos) : DeleteSendMailRequest(sendNos);

public sealed class DeleteSendFriendMailResponsePacket : ResultResponsePacket;

public sealed class DeleteSendGuildMailRequestPacket(params int[] sendNos) : DeleteSendMailRequest(sendNos);

public sealed class DeleteSendGuildMailResponsePacket : ResultResponsePacket;

public sealed class DeleteSendAllianceMailRequestPacket(params int[] sendNos) : DeleteSendMailRequest(sendNos);

public sealed class DeleteSendAllianceMailResponsePacket : ResultResponsePacket;
