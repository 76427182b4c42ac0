// What a pet does while there is nothing to do.
public partial class PetController
{
    const string ANIM_LOOK = "look", ANIM_SLEEP = "sleep", ANIM_JOY = "joy";

    /// <summary>Seconds between two looks around, for a look, without anything new until it falls asleep, and for its joy.</summary>
    const double LookEvery = 11, LookFor = 3, SleepAfter = 40, JoyFor = 3;

    double restingSince, joyUntil;

    /// <summary>Lets it be glad with its owner.</summary>
    public void Rejoice()
    {
        if (Clock.Now >= joyUntil)
            CallOut();
        joyUntil = Clock.Now + JoyFor;
        restingSince = Clock.Now;
    }

    /// <summary>All forms of a line have one voice, which grows deeper with them.</summary>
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
