// Sounds that belong to a character's animations.
public partial class FieldPlayerController
{
    SysmotionElement? soundPlayingSysmotion;
    SoundController? sysmotionSound;

    public void PlaySysmotionSound(SysmotionElement row)
    {
        if (row.soundPath.Length == 0)
            return;
        if (sysmotionSound.Exists() && sysmotionSound.isLoop)
            ForgetMotionSound();
        AddMotionSound(sound =>
        {
            if (!this.Exists() || !charAnim.Exists() || !charAnim.IsPlayingClip(row.motion_name))
            {
                SceneManager.soundManager.RemoveSound(sound);
                return;
            }
            sound.Object.SetParent(Object, keepWorld: false);
            sound.Transform.LocalPosition = Vector3.Zero;
            sysmotionSound = sound;
            soundPlayingSysmotion = row;
        }, row);
    }

    protected virtual void AddMotionSound(Action<SoundController> done, SysmotionElement row) =>
        SceneManager.soundManager.AddSound(done, row.soundPath, Transform.Position, row.soundDelay);

    /// <summary>Stops a repeating sound when its animation has ended.</summary>
    public void UpdateSysmotionSound()
    {
        if (soundPlayingSysmotion is null || !charAnim.Exists())
            return;
        if (!sysmotionSound.Exists() || sysmotionSound.isLoop && !charAnim.IsPlayingClip(soundPlayingSysmotion.motion_name))
            ForgetMotionSound();
    }

    void ForgetMotionSound()
    {
        SceneManager.soundManager.RemoveSound(sysmotionSound);
        sysmotionSound = null;
        soundPlayingSysmotion = null;
    }

    // The server reports which voice lines other players use, so a line is chosen here only for the player's own character.
    void StartMotionVoice(SysmotionElement row)
    {
        if (IsOwnPC && row.voiceType.Length > 0 && charAnim?[row.motion_name] is { Wrap: not WrapMode.Loop, Clip.Wrap: not WrapMode.Loop })
            StartTask(VoiceSoundManager.Speak(this, row.voiceType, row.voiceStartTime));
    }
}
