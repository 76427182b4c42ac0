/*
 * Fills the voice page for the window preview without its controller. Register adds a sample that
 * shows the button and passes both lists to Fill, which connects a callback for the cells and sets
 * the counts.
 */
using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: all voices, and the voice lines of the first one.</summary>
static class VoiceSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<VoiceSelectContentView>(page =>
    {
        var tables = GlobalResources.instance;
        string[] packs = [.. tables.voiceSettingsData.GetVoicePackSexType(0), .. tables.voiceSettingsData.GetVoicePackSexType(1)];
        page.DecidedButton.Object.Active = true;
        Fill(page.voicePackListController, packs.Length, (cell, at) => cell.Get<TextToggleBar>()!.text.Value = tables.voiceData.GetPackName(packs[at])!);
        // Shows the same text in all five cells.
        Fill(page.voiceTypeListController, 5,
            (cell, at) => cell.Get<VoiceCellView>()!.mainText.Value = StringTable.GetStringTable(StringTable.TableData.HairSalonMenuUI7));
    });

    static void Fill(SmartScrollController list, int count, Action<SceneObject, int> show)
    {
        list.onLoadCellEvent.Add(show);
        list.contentCount = count;
        // Makes a cell for each entry, without the limit that VoiceSelectWindowController sets.
        list.cellViewCount = count;
    }
}
