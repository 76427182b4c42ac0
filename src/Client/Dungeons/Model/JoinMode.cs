namespace GELM.Dungeon;

/// <summary>Ways to enter a dungeon, or to clear it at once.</summary>
public enum JoinMode
{
    Create,
    Join,
    Skip,
}
