/// <summary>Kinds of plots on a guild's farm. They start at 1, so arrays indexed by kind have an unused element 0.</summary>
public enum GuildRoomFarmKind { kField = 1, kFish = 2, kTree = 3, kMine = 4, kTypeCount = 5 }

/// <summary>Kinds of plots on a guild's farm, with the names that messages use.</summary>
public enum GUILD_ROOM_FARM_KIND
{
    GUILD_ROOM_FARM_KIND_INVALID,
    GUILD_ROOM_FARM_KIND_FIELD,
    GUILD_ROOM_FARM_KIND_FISH,
    GUILD_ROOM_FARM_KIND_TREE,
    GUILD_ROOM_FARM_KIND_MINE,
    GUILD_ROOM_FARM_KIND_MAX,
    GUILD_ROOM_FARM_KIND_MIN = GUILD_ROOM_FARM_KIND_FIELD,
}
