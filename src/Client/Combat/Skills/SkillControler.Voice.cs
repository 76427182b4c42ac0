public partial class SkillControler
{
    // Plays the voice for the player's own character only. For others, the server sends what they say.
    void Speak(MotionElement motion)
    {
        if (ownPlayer is not null && motion.voiceType.Length > 0)
            ownPlayer.StartTask(VoiceSoundManager.Speak(ownPlayer, motion.voiceType, motion.voiceStartTime));
    }
}
