/*
 * Applies gestures that the server announces to the character in the given seat, from the moment
 * the module is initialized.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class EmotionPushes
{
    [ModuleInitializer]
    internal static void Register() => NetManager.AddSystemPacket<EmotionResponsePacket>(PACKET_TYPE_EMOTION_KBN, Show);

    static void Show(EmotionResponsePacket emotion)
    {
        // Before login, or when nobody is found in that seat, the message is dropped.
        if (!NetManager.inst.isLogined || FieldPlayerManager.inst.GetFieldPlayerBySeatId(emotion.seatNo) is not { } character)
            return;
        if (emotion.emotion_no > 0)
        {
            // Returning here also skips ResetAliveTime at the end.
            if (character is { IsOPC: true, isRendering: false })
                return;
            if (character.IsMob)
                character.SetMobEmotion(emotion.emotion_no);
            else
                character.SetEmotionStartFrom(emotion.emotion_no, emotion.random_value);
        }
        else if (character.IsMob)
            character.SetMobEmotion(0);
        else if (!character.IsOwnPC)
            character.SetEmotionEndFrom();
        // Reached for ID 0 too, even when the player's own character ignores the end.
        character.ResetAliveTime();
    }
}
