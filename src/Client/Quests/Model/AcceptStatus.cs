namespace GELM.Quest;

public enum AcceptStatus
{
    /// <summary>Done and reported.</summary>
    Reported,
    NoAccept,
    Accept,
}
