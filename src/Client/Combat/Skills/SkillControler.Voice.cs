public partial class SkillControler
{
    // What others say, the server tells.
    void Speak(MotionElement motion)
    {
        if (_ownPlayer is not null && motion.voiceType.Length > 0)
            _ownPlayer.StartTask(VoiceSoundManager.Speak(_ownPlayer, motion.voiceType, motion.voiceStartTime));
    }
}
