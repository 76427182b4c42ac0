/*
 * Turns the field window into the one for fishing by overriding its titles, sounds, labels and
 * dialogs, while the steps of planting and harvesting stay in the base class. Baits take the place
 * of seeds, and the window for buying them is swapped too.
 */
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window for the farm's fishing spots. Players only learn what they have caught when they pull it out.</summary>
public sealed class GuildFarmFishingController : GuildFarmFieldController
{
    protected override TableData Title => GuildRoomUI213;
    protected override UiWindowNameEnum Help => UiWindowNameEnum.GuildRoomFishing;
    protected override string PlantSound => "Sound/303_CAST_LINE";
    protected override string HarvestSound => "Sound/304_CATCH";
    protected override TableData NothingTaken => GuildRoomUI221;

    public static new GuildFarmFishingController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) =>
        Create<GuildFarmFishingController>(param, navigation);

    protected override void SetText()
    {
        // The base call comes first, because the lines after it overwrite some of the labels with
        // the wording for fishing.
        base.SetText();
        page.remainTimeTitleLabel.Value = GetStringTable(GuildRoomUI222);
        page.cautionLabel.Value = GetStringTable(GuildRoomUI153);
        page.harvestButtonLabel.Value = GetStringTable(GuildRoomUI218);
    }

    protected override void Detail_Harvest()
    {
        page.harvestProgressLabel.Value = GetStringTable(GuildRoomUI219);
        ShowPlanted(isRipe: true);
    }

    protected override YesNoDialog PlantConfirmDialog(Action<bool> onResult, GuildRoomSeedItemElement seed) => Ask(onResult, GuildRoomUI155, seed);

    protected override OkDialog PlantedDialog(GuildRoomSeedItemElement seed, ServerApiResult result) => TellPlanted(result, GuildRoomUI157, GuildRoomUI169, seed);

    /// <summary>
    /// The buy window gets the same param, so the chosen bait is found in param.selectSeed after
    /// this wait for its closing ends.
    /// </summary>
    protected override IWait CreateSeedBuyWindow() => Until.Gone(GuildFarmFishingSeedBuyController.Create(param, frameWindowNavigation));
}
