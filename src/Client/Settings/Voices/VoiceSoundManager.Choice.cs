using System.Collections;

// What somebody says on an occasion, and who is told of it.
public sealed partial class VoiceSoundManager
{
    const int DelaySteps = 100;

    /// <summary>A line of a pack for an occasion, by weight. It may be none: a shout at every blow would soon be unbearable.</summary>
    public static string? PlayVoiceName(string packId, string voiceType)
    {
        if (packId.Length == 0 || voiceType.Length == 0)
            return "";
        var lines = GlobalResources.instance.voiceSettingsData.FindPack(packId).FindAll(voice => voice.voiceType == voiceType);
        if (lines.Count == 0)
            return "";
        var total = 0;
        var weighed = lines.ConvertAll(line => new VoiceSettingsData.ProbabilityData(line, total += line.probability));
        var number = GameRandom.Range(0, total + 1);
        var chosen = lines.Count == 1 ? lines[0] : weighed.Find(line => line.probability >= number).voice;
        return GlobalResources.instance.voiceData.FindFilePath(packId, chosen.voiceId);
    }

    /// <summary>Something that the speaker may say at any time.</summary>
    public static string PlayRandomVoiceName(string packId)
    {
        if (!GlobalResources.instance.voiceSettingsData.CheckVoiceId(packId))
            return "";
        var lines = GlobalResources.instance.voiceData.FindPack(packId).FindAll(voice => voice.random);
        return lines.Count == 0 ? "" : lines[GameRandom.Range(0, lines.Count)].voicePath;
    }

    /// <summary>Lets the own character say what fits a motion, as soon as it is loaded, and tells the others.</summary>
    public static IEnumerator Speak(FieldPlayerController speaker, string voiceType, float startTime)
    {
        var pack = speaker.VoiceID;
        if (IsSilent || PlayVoiceName(pack, voiceType) is not { Length: > 0 } voice)
            yield break;
        if (!IsResourceCheck(voice))
            yield return DownloadResourceCoroutine(voice, pack);
        if (speaker.Exists() && Play(voice, speaker.playerNo, speaker.Transform.Position, startTime, isDelaySet: true))
            SendVoiceInfo(pack, voice, startTime);
    }

    /// <summary>Tells the server what the own character says.</summary>
    public static void SendVoiceInfo(string packId, string voicePath, float delay)
    {
        var voiceId = GlobalResources.instance.voiceData.GetVoiceId(packId, voicePath);
        if (voiceId > 0)
            CommonApi.SendPlayVoice(voiceId << GetInstance().DELAY_BITSHIFT | (int)(delay * DelaySteps));
    }

    /// <summary>Plays what the server says that another player says.</summary>
    public static IEnumerator PlayOpc(SeatNo seat, int packedVoice)
    {
        if (IsSilent || SceneManager.opcManager.GetOPCBySeatId(seat) is not { } speaker)
            yield break;
        var voice = "";
        var pack = "";
        GlobalResources.instance.voiceData.GetVoicePathPackId(packedVoice >> GetInstance().DELAY_BITSHIFT, (path, id) => (voice, pack) = (path, id));
        if (!IsResourceCheck(voice))
            yield return DownloadResourceCoroutine(voice, pack, DELETE_TYPE.SHORT);
        if (speaker.Exists() && speaker.isRendering)
            Play(voice, speaker.playerNo, speaker.Transform.Position, (float)(packedVoice & GetInstance().MASKBIT) / DelaySteps, isDelaySet: true);
    }
}
