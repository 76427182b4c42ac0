/*
 * Registers, when the module is loaded, which window opens for each kind of farm plot.
 */
using System.Runtime.CompilerServices;
using static GuildRoomFarmKind;

namespace GELM;

/// <summary>Opens the window of a plot when the player touches it on the farm.</summary>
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

    /// <summary>
    /// Called when a plot is touched, not at registration, so the game data is not read during
    /// module start. Each opening gets a new object and starts without an earlier selection.
    /// </summary>
    static GuildFarmFacilityData Data(GuildRoomFarmKind kind) =>
        new(kind, GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.guildRoomFarmShorteningItem));
}
