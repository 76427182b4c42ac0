/// <summary>Kinds of participants in a ranking.</summary>
public enum PvpTotalRankingCorse
{
    Person = 1,
    Guild = 2,
    OPvP = 3,
    OPvPFinal = 4,
    OGvG = 5,
    OGvGFinal = 6,
    Feature = 7,
    LimitedGvG = 8,
}
