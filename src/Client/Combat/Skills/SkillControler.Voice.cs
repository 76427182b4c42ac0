public partial class SkillControler
{
    // What others say, the server tells.
    void Speak(MotionElement motion)
    {
        if (ownPlayer is not null && motion.voiceType.Length > 0)
            ownPlayer.StartTask(VoiceSoundManager.Speak(ownPlayer, motion.voiceType, motion.voiceStartTime));
    }
}
