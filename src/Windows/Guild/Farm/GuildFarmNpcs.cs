using System.Runtime.CompilerServices;
using static GuildRoomFarmKind;

namespace GELM;

/// <summary>Touching a plot of the farm opens its window.</summary>
static class GuildFarmNpcs
{
    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.GuildRoomField, _ => GuildFarmFieldController.Create(Data(kField), null).Object);
        NpcServices.AddWindow(NPCType.GuildRoomFishingSpot, _ => GuildFarmFishingController.Create(Data(kFish), null).Object);
        NpcServices.AddWindow(NPCType.GuildRoomMine, _ => GuildFarmMiningController.Create(Data(kMine), null).Object);
        NpcServices.AddWindow(NPCType.GuildRoomTree, _ => GuildFarmFellingController.Create(Data(kTree), null).Object);
    }

    static GuildFarmFacilityData Data(GuildRoomFarmKind kind) =>
        new(kind, GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.guildRoomFarmShorteningItem));
}
