/// <summary>An action that a switch has started. It ends after a certain time, by another switch, or when its object is removed.</summary>
public abstract class ISwitchAction : Component
{
    public int id { get; set; }

    public bool IsPlaying => this.Exists();

    public abstract void ClearAction();

    protected override void OnDestroy() => SceneManager.switchConditionManager?.ActionFinishCallback(id, this);
}

public sealed class SwitchActionMessage : ISwitchAction
{
    public int textNo = -1;

    public override void ClearAction()
    {
        if (textNo >= 0)
            InformTextWindow.DeletePersistentText(textNo);
        Object.Destroy();
    }
}

public sealed class SwitchActionEffect : ISwitchAction
{
    public override void ClearAction() => SceneManager.effectManager.RemoveEffect(Get<EffectController>());
}

public sealed class SwitchActionNPC : ISwitchAction
{
    public override void ClearAction() => SceneManager.npcManager.DestroyNPC(Get<NPCController>()!);
}

public sealed class SwitchActionSE : ISwitchAction
{
    // Only stops the sound; the sound manager removes sources that have stopped.
    public override void ClearAction() => Get<AudioSource>()?.Stop();
}

public sealed class SwitchActionBGM : ISwitchAction
{
    public AudioClip? old_bgm_clip { get; set; }

    public override void ClearAction()
    {
        if (old_bgm_clip.Exists())
            SceneManager.soundManager.BgmCrossFade(old_bgm_clip);
        Object.Destroy();
    }
}
