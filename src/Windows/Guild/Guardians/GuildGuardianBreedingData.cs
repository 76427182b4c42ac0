namespace GELM;

/// <summary>A guardian of the player's guild, with the levels and status points that it can still gain.</summary>
public sealed class GuildGuardianBreedingData
{
    public readonly GuardianData guardianData;

    // The guardian's monster; null if the tables do not contain it. Such a guardian still takes up a den, but cannot be shown.
    public readonly MonsterElement? monsterElement;
    public readonly GuildGuardianInfoListElement? infoListElement;

    public readonly GuardianLevelsElement currentLevelsElement;

    /// <summary>All levels above the current one.</summary>
    public readonly List<GuardianLevelsElement> nextLevelsElementList = [];

    /// <summary>Status points that are still unspent.</summary>
    public readonly int point;

    public string name => monsterElement?.monster_jname ?? "";

    public GuildGuardianBreedingData(GuardianData guardian)
    {
        var tables = GlobalResources.instance;
        guardianData = guardian;
        monsterElement = tables.monsterData.Find(guardian.mob_no);
        infoListElement = tables.guildGuardianInfoListData.Find(guardian.mob_no);
        currentLevelsElement = tables.guardianLevelsData.Find(guardian.exp) ?? new();
        for (var level = currentLevelsElement.level + 1; tables.guardianLevelsData.FindFromLevel(level) is { } next; level++)
            nextLevelsElementList.Add(next);
        point = Math.Max(0, currentLevelsElement.point - guardian.mhp - guardian.atk - guardian.matk - guardian.def - guardian.mdef - guardian.cri);
    }

    /// <summary>Guild points needed to raise the guardian by this many levels.</summary>
    public long GetNeedGP(int levels) => levels < 1 ? 0 : nextLevelsElementList[levels - 1].exp - currentLevelsElement.exp;
}
