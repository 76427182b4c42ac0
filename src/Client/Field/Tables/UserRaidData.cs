public sealed class UserRaidData : ClosedTable<UserRaidElement>;

public sealed class UserRaidElement
{
    /// <summary>How the way into it looks; empty for the usual way.</summary>
    public string portal_effect = "";
}
