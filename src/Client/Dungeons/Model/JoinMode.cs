namespace GELM.Dungeon;

/// <summary>How somebody comes into a dungeon, or past it.</summary>
public enum JoinMode
{
    Create,
    Join,
    Skip,
}
