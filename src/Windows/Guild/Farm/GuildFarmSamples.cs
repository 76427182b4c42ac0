/*
 * Fills two farm pages with made-up plots and amounts for the window preview, using real seeds
 * from the game data. The callbacks read that data when they run, not while the module registers
 * them. Both need at least one seed of the field kind.
 */
using System.Runtime.CompilerServices;
using GuildRoomField;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Sample data for the window preview: a farm with growing and ripe plots.</summary>
static class GuildFarmSamples
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildFarmFieldContentView>(page =>
        {
            var seeds = Seeds(GuildRoomFarmKind.kField);
            page.noneItemLabel.Object.Active = false;
            page.noneSelectLabel.Object.Active = false;
            for (var i = 0; i < 4; i++)
            {
                // The first three plots have seeds and the fourth is empty. The remainder repeats
                // seeds if there are fewer than three: two seeds give 0, 1, 0.
                var seed = i < 3 ? seeds[i % seeds.Length] : null;
                // Finish times lie 0, 95, 190 and 285 minutes ahead, so the first plot is due at
                // once and the others are still growing.
                var plot = new FrameSituation { id = i, seed_id = seed?.ItemNo ?? 0, finish_time = Clock.LocalTime.UtcDateTime.AddMinutes(i * 95) };
                page.AddFrameBar(plot, seed?.element!.name ?? GetStringTable(GuildRoomUI142));
            }
            // Index 3 is the empty plot, so the loop above must keep making at least four.
            SelectBar.Select(page.frameBarInstanceList[3], true);
            foreach (var seed in seeds)
                page.AddSeedBar(seed);
            SelectBar.Select(page.seedBarInstanceList[0], true);
        });
        WindowPreview.AddSample<GuildFarmFieldSeedBuyContentView>(page =>
        {
            page.noneItemLabel.Object.Active = false;
            foreach (var seed in Seeds(GuildRoomFarmKind.kField))
                page.AddBar(seed);
            SelectBar.Select(page.barInstanceList[0], true);
        });
    }

    /// <summary>
    /// Amounts run 0, 3, 6 and so on in table order, so the page shows a seed that has run out as
    /// well as held ones.
    /// </summary>
    static GuildFarmFacilityData.SeedInfo[] Seeds(GuildRoomFarmKind kind) =>
        [.. GlobalResources.instance.guildRoomSeedItemData.values.Where(seed => seed.kind == (int)kind)
            .Select((seed, i) => new GuildFarmFacilityData.SeedInfo { ItemNo = seed.id, amount = i * 3, element = seed })];
}
