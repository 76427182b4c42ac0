namespace GELM.Dungeon;

/// <summary>Ways to enter a dungeon, including clearing it immediately without a fight.</summary>
public enum JoinMode
{
    Create,
    Join,
    Skip,
}
