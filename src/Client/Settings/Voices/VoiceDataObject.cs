using System.Collections;

namespace Morvik.Voice;

/// <summary>List of the voices from which the player can choose. The choice is saved only by <see cref="ChangeVoice"/>.</summary>
public sealed class VoiceDataObject
{
    readonly List<string> m_voicePackList = [];
    readonly List<VoiceInfo> m_voiceList = [];
    string m_currentVoicePackID = VoiceSoundManager.NONE_VOICEPACK;

    /// <summary>
    /// An event for which the selected voice has lines, such as an attack. The flag tells whether the account may use any of these lines.
    /// </summary>
    public readonly record struct VoiceInfo(string type, string path, bool isRelease);

    /// <summary>ID of the voice pack that is selected in the list.</summary>
    public string VoicePackID
    {
        get => m_currentVoicePackID;
        set
        {
            m_currentVoicePackID = value;
            GetVoiceTypes();
        }
    }

    public IReadOnlyList<string> VoicePackList => m_voicePackList;
    public IReadOnlyList<VoiceInfo> VoiceInfoList => m_voiceList;
    public bool IsChangeVoice => m_currentVoicePackID != SceneManager.inst.charaUniqueConfig.voicePackId;

    public static string GetVoicePackName(string packId) =>
        GlobalResources.instance.voiceData.GetPackName(packId) is { Length: > 0 } name ? name : StringTable.GetStringTable(StringTable.TableData.OptionSoundSettingUI21);

    public IEnumerator Initialize(string packId)
    {
        yield return VoiceSoundManager.SettingReleaseVoiceList();
        GetVoicePacks();
        VoicePackID = packId;
    }

    /// <summary>Sets the selected voice as the voice of the player's own character, and saves it.</summary>
    public IEnumerator ChangeVoice()
    {
        var settings = SceneManager.inst.charaUniqueConfig;
        settings.voicePackId = m_currentVoicePackID;
        settings.Save();
        VoiceSoundManager.AllUnLoad();
        yield return VoiceSoundManager.DownloadResourcePackCoroutine(m_currentVoicePackID);
    }

    public void GetVoicePacks()
    {
        m_voicePackList.Clear();
        m_voicePackList.Add(VoiceSoundManager.NONE_VOICEPACK);
        var tables = GlobalResources.instance;
        m_voicePackList.AddRange(tables.voiceSettingsData.GetVoicePackSexType(PlayerController.inst.ownAvatarDisplay.sex_no)
            .Where(pack => tables.voiceData.FindPack(pack).Exists(VoiceReleaseDatas.IsReleased)));
    }

    public void GetVoiceTypes()
    {
        m_voiceList.Clear();
        var tables = GlobalResources.instance;
        foreach (var type in tables.voiceSettingsData.FindPack(m_currentVoicePackID)
            .Where(line => tables.voiceData.FindElement(m_currentVoicePackID, line.voiceId) is not null).GroupBy(line => line.voiceType))
            m_voiceList.Add(new(type.Key, "", type.Any(line => VoiceReleaseDatas.IsReleased(line.voiceId))));
    }
}
