using System.Collections;

// Chooses voice lines for events such as an attack, and sends them to other players.
public sealed partial class VoiceSoundManager
{
    const int DelaySteps = 100;

    /// <summary>
    /// Picks a voice line for an event at random, by weight. The result can be empty, because a shout at every blow would soon become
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

    /// <summary>Picks a random voice line that needs no special event.</summary>
    public static string PlayRandomVoiceName(string packId)
    {
        if (!GlobalResources.instance.voiceSettingsData.CheckVoiceId(packId))
            return "";
        var lines = GlobalResources.instance.voiceData.FindPack(packId).FindAll(voice => voice.random);
        return lines.Count == 0 ? "" : lines[GameRandom.Range(0, lines.Count)].voicePath;
    }

    /// <summary>
    /// Lets the player's own character speak a voice line that fits an animation, as soon as the line is loaded. The line is also sent to
    /// other players.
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

    /// <summary>Tells the server which voice line the player's own character is speaking.</summary>
    public static void SendVoiceInfo(string packId, string voicePath, float delay)
    {
        var voiceId = GlobalResources.instance.voiceData.GetVoiceId(packId, voicePath);
        if (voiceId > 0)
            CommonApi.SendPlayVoice(voiceId << GetInstance().DELAY_BITSHIFT | (int)(delay * DelaySteps));
    }

    /// <summary>Plays a voice line of another player, which the server has reported.</summary>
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
