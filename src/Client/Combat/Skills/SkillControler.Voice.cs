public partial class SkillControler
{
    // Plays voice lines for the player's own character only. Voice lines of other characters are sent by the server.
    void Speak(MotionElement motion)
    {
        if (ownPlayer is not null && motion.voiceType.Length > 0)
            ownPlayer.StartTask(VoiceSoundManager.Speak(ownPlayer, motion.voiceType, motion.voiceStartTime));
    }
}
