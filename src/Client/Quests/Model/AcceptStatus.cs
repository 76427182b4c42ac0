namespace GELM.Quest;

public enum AcceptStatus
{
    /// <summary>The quest was fulfilled and reported to its NPC.</summary>
    Reported,
    NoAccept,
    Accept,
}
