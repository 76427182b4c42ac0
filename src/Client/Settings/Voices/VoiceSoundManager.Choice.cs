using System.Collections;

// Chooses voice lines for an occasion, and sends them to other players.
public sealed partial class VoiceSoundManager
{
    const int DelaySteps = 100;

    /// <summary>
    /// Chooses a line for an occasion at random, by weight. The result can be empty, since a shout at every blow would soon become
    /// annoying.
    /// </summary>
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

    /// <summary>Chooses a line at random that the speaker may say at any time.</summary>
    public static string PlayRandomVoiceName(string packId)
    {
        if (!GlobalResources.instance.voiceSettingsData.CheckVoiceId(packId))
            return "";
        var lines = GlobalResources.instance.voiceData.FindPack(packId).FindAll(voice => voice.random);
        return lines.Count == 0 ? "" : lines[GameRandom.Range(0, lines.Count)].voicePath;
    }

    /// <summary>
    /// Lets the player's own character speak a line that fits a motion, as soon as it is loaded, and sends it to the others.
    /// </summary>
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

    /// <summary>Tells the server which line the player's own character speaks.</summary>
    public static void SendVoiceInfo(string packId, string voicePath, float delay)
    {
        var voiceId = GlobalResources.instance.voiceData.GetVoiceId(packId, voicePath);
        if (voiceId > 0)
            CommonApi.SendPlayVoice(voiceId << GetInstance().DELAY_BITSHIFT | (int)(delay * DelaySteps));
    }

    /// <summary>Plays a line that another player speaks, according to the server.</summary>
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
