using static InventoryUseResponsePacket;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of the gestures that the character has learned from items.</summary>
    public List<int> Gestures = [];
}

/// <summary>
/// Gestures. Every character knows most of them; some are learned from items that can be bought, and some are rewards of quests.
/// </summary>
public sealed class Gestures : Feature
{
    public Gestures(Server server) : base(server)
    {
        OnPlayer<AccountEmotionListRequestPacket>((player, _) => player.Session.Send(new AccountEmotionListResponsePacket
        {
            emotion_id = [.. server.Tables.emotionData.values.Where(emotion => emotion.iconPath.Length > 0 && Knows(player.Character, emotion))
                .Select(emotion => emotion.emotion_no)],
        }));
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.EMOTION, (player, used) => Learn(player.Character, used.Kind) ? Result.OK : Result.NG_MAX_EXPAND);
    }

    public static bool Knows(Character character, EmotionElement emotion) => emotion.releaseType switch
    {
        EmotionElement.ReleaseType.Quest => character.DoneQuests.ContainsKey(emotion.clear_quest),
        EmotionElement.ReleaseType.Paid => character.Gestures.Contains(emotion.emotion_no),
        _ => true,
    };

    /// <summary>Teaches a gesture. Returns false if the character already knows it, so that the item is not used up.</summary>
    public bool Learn(Character character, ItemElement thing)
    {
        if (Server.Tables.emotionData.FindByItemNo(thing.itemNo) is not { } emotion || Knows(character, emotion))
            return false;
        character.Gestures.Add(emotion.emotion_no);
        Server.Characters.Save(character);
        return true;
    }
}
