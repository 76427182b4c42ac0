namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it learned from things, by the numbers of the gestures.</summary>
    public List<int> Gestures = [];
}

/// <summary>Everybody knows most gestures. Some are learned from things that one buys, and some are thanks for a quest.</summary>
public sealed class Gestures : Feature
{
    public Gestures(Server server) : base(server) =>
        OnPlayer<AccountEmotionListRequestPacket>((player, _) => player.Session.Send(new AccountEmotionListResponsePacket
        {
            emotion_id = [.. server.Tables.emotionData.values.Where(emotion => emotion.iconPath.Length > 0 && Knows(player.Character, emotion))
                .Select(emotion => emotion.emotion_no)],
        }));

    public static bool Knows(Character character, EmotionElement emotion) => emotion.releaseType switch
    {
        EmotionElement.ReleaseType.Quest => character.DoneQuests.ContainsKey(emotion.clear_quest),
        EmotionElement.ReleaseType.Paid => character.Gestures.Contains(emotion.emotion_no),
        _ => true,
    };

    /// <summary>False if it is known already, so that the thing is kept.</summary>
    public bool Learn(Character character, ItemElement thing)
    {
        if (Server.Tables.emotionData.FindByItemNo(thing.itemNo) is not { } emotion || Knows(character, emotion))
            return false;
        character.Gestures.Add(emotion.emotion_no);
        Server.Characters.Save(character);
        return true;
    }
}
