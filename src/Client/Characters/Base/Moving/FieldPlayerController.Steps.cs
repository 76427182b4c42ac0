using static FieldPlayerController.ActionAnimationType;

// Plays footsteps when the feet touch the ground, twice per cycle of the walking or running animation.
public partial class FieldPlayerController
{
    // Each footstep sounds slightly different.
    static readonly Action<SoundController> Step = sound => sound.Vary(0.1f);

    static readonly Action<SoundController> StepSoftly = sound =>
    {
        Step(sound);
        sound.audioSource.Volume *= walkVolume;
    };

    /// <summary>Moment at which the first foot touches the ground, as a fraction of the animation.</summary>
    const float footFall = 0.08f;
    const float stepReach = 12, walkVolume = 0.5f, dustTime = 0.7f;

    int _steps;

    protected void UpdateSteps()
    {
        if (IsMob || isFixedAvatarMonster && !isMounted || charAnim?.Current is not { IsPlaying: true } motion)
            return;
        // Riding characters always count as running, because mounts use the same animation for walking and running.
        var isWalking = !isMounted && motion.Name == GetAnimationName(Walk);
        var steps = (int)MathF.Floor((motion.NormalizedTime - footFall) * 2);
        if (steps == _steps || !isWalking && motion.Name != GetAnimationName(Run))
            return;
        _steps = steps;
        var place = Transform.Position;
        if (isJumping || !isRendering && !IsOwnPC || Vector3.DistanceSquared(place, PlayerController.inst.Transform.Position) > stepReach * stepReach)
            return;
        var sound = isMounted ? mountParam!.sound : GetWaterHeight(out var surface) && surface.Y >= place.Y ? "Sound/206_STEP_WATER" : Footing.SoundAt(place);
        if (sound is not null)
            SceneManager.soundManager.AddSound(isWalking ? StepSoftly : Step, sound, place);
        if (IsOwnPC && !isWalking && DustOf(sound) is { } dust)
            SceneManager.effectManager.MakeEffect(dust, null, place, Transform.Rotation, dustTime, 0, 1);
    }

    static string? DustOf(string? sound) => sound switch
    {
        "Sound/201_STEP_GRASS" => "STEP_GRASS",
        "Sound/207_STEP_EARTH" => "STEP_DUST",
        _ => null,
    };
}
