namespace GELM.Quest;

public enum AcceptStatus
{
    /// <summary>The quest is fulfilled and reported.</summary>
    Reported,
    NoAccept,
    Accept,
}
