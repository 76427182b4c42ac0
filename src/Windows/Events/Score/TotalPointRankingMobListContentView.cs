/*
 * Holds the controls of a score event's monster list and the bar for one monster in it. The page
 * has no logic of its own; the bar turns an enemy entry into texts by looking up its monster and
 * map in the global data.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>The page with the monsters that give points in a score event.</summary>
public sealed class TotalPointRankingMobListContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/TotalPointRanking/TotalPointRankingMobListContentView";

    [field: Bound] public TotalPointRankingMobBar mobBar { get; } = null!;
    [field: Bound] public Text mobLabel { get; } = null!;
    [field: Bound] public Text fieldLabel { get; } = null!;
    [field: Bound] public Text pointLabel { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public ScrollView mobScrollRect { get; } = null!;
}

/// <summary>A monster with its map and its points.</summary>
public sealed class TotalPointRankingMobBar : ButtonControlBase<TotalPointRankingMobBar>
{
    [field: Bound] public Text mobNameLabel { get; } = null!;
    [field: Bound] public Text fieldNameLabel { get; } = null!;
    [field: Bound] public Text worthLabel { get; } = null!;

    /// <summary>
    /// An ID that is missing from the global data leaves its label empty instead of failing, so the
    /// points are still shown.
    /// </summary>
    public void Show(TotalPointRankingEventV2EnemyElement enemy)
    {
        mobNameLabel.Value = GlobalResources.instance.monsterData.Find(enemy.mobNo)?.monster_jname ?? "";
        // Enemies of the challenge dungeon get a fixed text, and their field number is not looked
        // up. Other enemies show the name of their map.
        fieldNameLabel.Value = enemy.enemyFieldType == TotalPointRankingEventV2EnemyElement.EnemyFieldType.ChallengeDungeon
            ? GetStringTable(TotalPointRankingEventV2MobListUI7)
            : GlobalResources.instance.fieldData.Find(enemy.fieldNo)?.field_jname ?? "";
        worthLabel.Value = $"{enemy.eventPoint}";
    }
}
