using ContentTool.Build;

namespace ContentTool.Pictures;

/// <summary>
/// Finds dungeons and arenas without a picture of their own. Their entrances would all show the same picture of an island.
/// </summary>
public static class DoorPictures
{
    /// <summary>Folder of these pictures, below the content folder.</summary>
    public const string Folder = "pictures/program/" + PlacePicture.Folder;

    /// <summary>Reports the dungeons and arenas that have no picture.</summary>
    public static void TellMissing(StepContext context, GlobalResources tables)
    {
        IEnumerable<DungeonElement> dungeons = [.. tables.challeDungeonData.FindAll(_ => true), .. tables.technicalBattleData.FindAll(_ => true), .. tables.defenseData.FindAll(_ => true)];
        int[] fields =
        [
            .. dungeons.Select(dungeon => dungeon.startFieldNo),
            .. tables.pvRuleData.values.SelectMany(rule => rule.mapList),
            .. tables.leagueSettingData.values.Select(league => league.fieldNo),
            .. tables.siegeFortsData.values.Select(fort => fort.fort_field_no[0]),
            .. tables.totalPointRankingEventRoomData.values.Select(room => room.mapNo),
        ];
        foreach (var field in fields.Distinct().Order())
        {
            var file = $"pictures/program/{PlacePicture.PathOf(field)}.webp";
            if (tables.fieldData.Find(field) is { } place && !File.Exists(Path.Combine(context.Content, file)))
                context.Note(file, 0, $"Whoever stands before the door to {place.field_jname} ({field}) does not see what lies behind it.");
        }
    }
}
