// Behaviour of a pet while its owner stands still.
public partial class PetController
{
    const string ANIM_LOOK = "look", ANIM_SLEEP = "sleep", ANIM_JOY = "joy";

    /// <summary>
    /// Times in seconds: from one look around to the next, duration of a look around, until the pet falls asleep, duration of its joy
    /// animation.
    /// </summary>
    const double LookEvery = 11, LookFor = 3, SleepAfter = 40, JoyFor = 3;

    double restingSince, joyUntil;

    /// <summary>Plays the pet's joy animation and its voice, for example when its owner makes a gesture.</summary>
    public void Rejoice()
    {
        if (Clock.Now >= joyUntil)
            CallOut();
        joyUntil = Clock.Now + JoyFor;
        restingSince = Clock.Now;
    }

    /// <summary>Plays the pet's voice. All forms of a pet share one voice, which gets deeper with each form.</summary>
    void CallOut()
    {
        if (isVisible && petElement is { } pet && GlobalResources.instance.petsData.Find(pet.base_pet_no) is { } first && SceneManager.soundManager.Exists())
            SceneManager.soundManager.AddSound(sound => sound.Vary(0.05f, 1.23f - 0.13f * pet.rank), $"Sound/pet/{first.model_path}", Transform.Position);
    }

    void Rest()
    {
        if (ownerPlayerCtrler is { isEmotioning: true, isMounted: false, isLoopEmotioning: false })
            Rejoice();
        var resting = Clock.Now - restingSince;
        PlayAnimation(Clock.Now < joyUntil ? ANIM_JOY
            : resting > SleepAfter ? ANIM_SLEEP
            : resting % LookEvery > LookEvery - LookFor ? ANIM_LOOK
            : ANIM_STANDBY);
    }
}
