using System.Collections;
using Morvik.Voice;
using static StringTable.TableData;
using static VoiceSoundManager;

namespace GELM;

/// <summary>
/// Lets the player listen to voices and pick one. In the salon the picked voice is set with the payment, elsewhere at once.
/// </summary>
public sealed class VoiceSelectWindowController : FrameContentViewControllerAbstract
{
    const int MostCells = 15;

    VoiceDataObject m_voiceData = null!;
    VoiceSelectContentView m_view = null!;
    int m_selectedPackIndex = -1, m_currentPackIndex = -1;

    public VoiceSelectContentView View => m_view;

    /// <param name="viewArea">Parent of the page.</param>
    /// <param name="voiceData">Receives the picked voice.</param>
    /// <param name="enableVoiceDecide">Whether the page has a button that sets the picked voice at once.</param>
    public static VoiceSelectWindowController Create(SceneObject viewArea, VoiceDataObject voiceData, bool enableVoiceDecide = false)
    {
        var view = UIUtil.CreateUI<VoiceSelectContentView>(VoiceSelectContentView.resourcePath, viewArea);
        var page = view.Object.Add<VoiceSelectWindowController>();
        page.m_view = view;
        page.m_voiceData = voiceData;
        view.DecidedButton.Object.Active = enableVoiceDecide;
        view.DecidedButton.OnClick.Add(() => page.StartTask(page.ChangeVoicePack()));
        return page;
    }

    public IEnumerator Initialize()
    {
        yield return m_voiceData.Initialize(SceneManager.inst.charaUniqueConfig.voicePackId);
        UpdateUsedVoicePackIndex();
        m_selectedPackIndex = m_currentPackIndex;
        m_view.voicePackListController.onLoadCellEvent.Add(ShowPack);
        m_view.voiceTypeListController.onLoadCellEvent.Add(ShowType);
    }

    /// <summary>Updates the list of voices and the list of their lines.</summary>
    public void InfoUpdate()
    {
        UpdateUsedVoicePackIndex();
        Fill(m_view.voicePackListController, m_voiceData.VoicePackList.Count);
        ChangeVoicePack(m_selectedPackIndex);
    }

    public void UpdateUsedVoicePackIndex() =>
        m_currentPackIndex = Math.Max(0, m_voiceData.VoicePackList.ToList().IndexOf(SceneManager.inst.charaUniqueConfig.voicePackId));

    public void ChangeVoicePack(int index)
    {
        m_selectedPackIndex = index;
        m_voiceData.VoicePackID = m_voiceData.VoicePackList[index];
        m_view.DecidedButton.Interactable = m_voiceData.IsChangeVoice;
        Fill(m_view.voiceTypeListController, m_voiceData.VoiceInfoList.Count);
    }

    IEnumerator ChangeVoicePack()
    {
        yield return CommonUtilBase.WhileConnecting(m_voiceData.ChangeVoice());
        InfoUpdate();
    }

    void ShowPack(SceneObject row, int index)
    {
        if (index >= m_voiceData.VoicePackList.Count)
            return;
        var cell = row.Get<TextToggleBar>()!;
        var name = VoiceDataObject.GetVoicePackName(m_voiceData.VoicePackList[index]);
        cell.text.Value = index == m_currentPackIndex ? $"{name} ({StringTable.GetStringTable(HairSalonMenuUI6)})" : name;
        cell.toggle.Offer(m_view.voicePackToggleGroup, index == m_selectedPackIndex, () => ChangeVoicePack(index));
    }

    void ShowType(SceneObject row, int index)
    {
        if (index >= m_voiceData.VoiceInfoList.Count)
            return;
        var cell = row.Get<VoiceCellView>()!;
        var voice = m_voiceData.VoiceInfoList[index];
        cell.mainText.Value = OccasionOf(voice.type);
        cell.playIcon.Object.Active = voice.isRelease;
        cell.toggle.Interactable = voice.isRelease;
        // Switches the cell off again at once, so that it can be pressed any number of times.
        cell.toggle.Offer(m_view.voiceTypeToggleGroup, isChosen: false, () =>
        {
            cell.toggle.SetSilently(false);
            StartTask(PlayVoice(voice.type));
        });
    }

    /// <summary>
    /// Plays one of the voice lines for an occasion. During the game a voice may also stay silent; that option is left out here.
    /// </summary>
    IEnumerator PlayVoice(string type)
    {
        var tables = GlobalResources.instance;
        var pack = m_voiceData.VoicePackID;
        var player = PlayerController.inst;
        var lines = tables.voiceSettingsData.FindPack(pack).Where(line => line.voiceType == type)
            .Select(line => tables.voiceData.FindFilePath(pack, line.voiceId)).Where(path => path is { Length: > 0 }).ToArray();
        if (lines.Length == 0)
            yield break;
        var path = lines[GameRandom.Range(0, lines.Length)]!;
        if (!IsResourceCheck(path))
            yield return CommonUtilBase.WhileConnecting(DownloadResourceCoroutine(path, pack, DELETE_TYPE.SHORT));
        Play_Sample(path, player.playerNo, player.Transform.Position, delay: 0, isDelaySet: false);
    }

    static string OccasionOf(string voiceType) => voiceType switch
    {
        "attack" => StringTable.GetStringTable(HairSalonMenuUI7),
        "jump" => StringTable.GetStringTable(HairSalonMenuUI14),
        "damage" => StringTable.GetStringTable(HairSalonMenuUI18),
        "dead" => StringTable.GetStringTable(HairSalonMenuUI23),
        "joy" => StringTable.GetStringTable(HairSalonMenuUI24),
        _ => voiceType,
    };

    static void Fill(SmartScrollController list, int count)
    {
        list.ClearCellList();
        list.contentCount = count;
        list.cellViewCount = Math.Min(count, MostCells);
    }
}
