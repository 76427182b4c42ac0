/// <summary>What an achievement counts. The others follow with the achievements themselves.</summary>
public enum AchieveType : short
{
    ReachedEquipRank = 64,
}
