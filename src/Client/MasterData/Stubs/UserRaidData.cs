public sealed class UserRaidData : DataParseRecordDicAbstract<int, UserRaidElement>
{
    public override bool Create(byte[]? bytes) => false;

    public UserRaidElement? Find(int raidId) => FindInternal(raidId);
}

public sealed class UserRaidElement
{
    /// <summary>How the way into it looks; empty for the usual way.</summary>
    public string portal_effect = "";
}
