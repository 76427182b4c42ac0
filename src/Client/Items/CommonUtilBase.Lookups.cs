using static StringTable.TableData;

public partial class CommonUtilBase
{
    public static string fixDamageTypeLabel => StringTable.GetStringTable(CorrectionEffectUI126);
    public static string rateDamageTypeLabel => StringTable.GetStringTable(CorrectionEffectUI125);
    public static string damageUpTypeLabel => StringTable.GetStringTable(CorrectionEffectUI127);
    public static string damageRegiTypeLabel => StringTable.GetStringTable(CorrectionEffectUI128);

    // These labels are the same in every language.
    public static string damageAbsorbTypeLabel => "吸収";
    public static string curseAddTypeLabel => "付与";
    public static string curseRegiTypeLabel => "耐性";

    /// <summary>
    /// Whether a list contains a job. With <paramref name="withFamily"/>, it is enough that it contains the job on which this job builds.
    /// </summary>
    public static bool CheckFeature(int targetFeatureNo, IEnumerable<int> featureNos, bool withFamily) =>
        CheckFeature(GlobalResources.instance.jobData.FindByJobID(targetFeatureNo), featureNos, withFamily);

    public static bool CheckFeature(JobElement? job, IEnumerable<int> featureNos, bool withFamily) =>
        job is not null && featureNos.Any(no => no > 0 && (no == job.id || withFamily && no == job.formerJobId));

    public static string GetRaceName(int raceId) => GlobalResources.instance.monsterRaceData.Find((byte)raceId)?.name ?? "";

    public static bool GetItemTypeEnhanced(InventoryListResponsePacket.Bag bag) => bag.monster_type > 0;
}
