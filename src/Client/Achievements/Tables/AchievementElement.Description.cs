using System.Globalization;
using static AchieveType;
using static StringTable.TableData;

// What an achievement tells of itself, and what it brings.
public sealed partial class AchievementElement
{
    /// <summary>What the table says, or else what follows from what it asks for.</summary>
    public string description => _description ??= (originDescription.Length > 0 ? originDescription : autoCreateDescription)
        + (isAccountAchieve ? $"\n\n{StringTable.GetStringTable(AchievementDataUI1)}" : "");

    public string autoCreateDescription
    {
        get
        {
            var template = StringTable.GetStringTable($"AchieveDescTemplate{(int)kind}");
            if (template.Length == 0)
                return "";
            if (kind == ItemCreate)
                return RecipeDescription(template);
            return GetAchieveMetaInfo(kind).conditionParamIndex is >= 0 and var index && value[index].Length == 0 ? ""
                : string.Format(CultureInfo.InvariantCulture, template, denominatorValue, string.Join('\n', TargetNames())).TrimEnd();
        }
    }

    public bool hasReward => Array.Exists(rewardItems, reward => reward is { item_no: > 0, item_num: > 0 } && tables.itemData.Find(reward.item_no) is not null)
        || reward_money > 0 || reward_exp > 0 || reward_jexp > 0 || reward_shop_coin > 0 || reward_gacha_ticket > 0
        || etcRewardCount > 0 && (etcRewardType is EtcRewardType.StatusPoint or EtcRewardType.SkillPoint || resourceText is not null);

    /// <summary>Missions begin some days after the character itself did.</summary>
    public bool isMissionDuringPeriod(DateTime now, DateTime accountOrigin) => releaseProgressDays < 1
        || (now.AddHours(GameConstants.GameDateOffset(ServerInfo.currentServerInfo is { isDevelopServer: true })).Date - accountOrigin.Date).Days + 1
            >= releaseProgressDays;

    IEnumerable<string> TargetNames() =>
        kind == ReachStatus ? StatusValues() : targets.Select(no => kind switch
        {
            SpecificSubjugate or SpecificSubjugateMulti => tables.monsterData.Find(no)?.monster_jname,
            MapArrival or PvpWinWithField or PvpLoseWithField => tables.fieldData.Find(no)?.field_jname,
            NpcTalk => tables.npcData.Find(no) is { } npc && tables.fieldData.Find(npc.fieldNo) is { } field ? $"{field.field_jname} - {npc.name}" : null,
            EmotionPlay => tables.emotionData.Find(no)?.emotion_name,
            MultipleTypesAchieve or GuildMemberClearCount => tables.achievementData.Find(no) is { } other ? $"{other.categoryName} - {other.name}" : null,
            JobChange => tables.jobData.FindByJobID(no)?.name,
            QuestClear => tables.questData.Find(no) is { } quest ? $"{quest.categoryName} - {quest.name}" : null,
            ChangeTakePet => tables.petsData.Find(no)?.pet_name,
            ChallengeDungeonClear or ChallengeDungeonCreate => tables.challeDungeonData.Find(no)?.name,
            DefenceBattle or DefenceBattleCreate or DefenceBattleClear => tables.defenseData.Find(no)?.name,
            TechnicalBattle or TechnicalBattleCreate => tables.technicalBattleData.Find(no)?.name,
            _ => null,
        }).OfType<string>();

    IEnumerable<string> StatusValues() => value[0].Split('&', StringSplitOptions.RemoveEmptyEntries).Select(Number)
        .Zip([StatusMainUI12, StatusMainUI14, StatusMainUI13, StatusMainUI16, StatusMainUI15])
        .Where(status => status.First > 0).Select(status => $"{StringTable.GetStringTable(status.Second)}:{status.First}");

    string RecipeDescription(string template) =>
        tables.clientRecipesData.Find(Number(value[0])) is { } recipe && tables.itemData.Find(Number(value[1])) is { } item
            ? string.Join('\n', template, $"{StringTable.GetStringTable(AchieveDescRecipeCategory)}:{recipe.category_name}",
                $"{StringTable.GetStringTable(AchieveDescRecipeName)}:{recipe.recipe_name}", $"{StringTable.GetStringTable(AchieveDescRecipeResultItem)}:{item.jpName}")
            : "";
}
