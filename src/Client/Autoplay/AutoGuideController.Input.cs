namespace Morvik.AutoGuide;

// What the running graphs want, as one player with one pair of hands. It is asked in every frame.
public partial class AutoGuideController
{
    /// <summary>Whether it knows what to do now; whoever does not is stopped by the first portal.</summary>
    public virtual bool HasSimulateInput => Any(status => status.HasSimulateInput);

    /// <summary>Whether it means to go through the portals that it touches.</summary>
    public virtual bool usePortal => Any(status => status.userPortal);

    /// <summary>Where to walk. Whoever uses a skill decides that alone, otherwise who was started last.</summary>
    public virtual Vector3 SimulateInputDirection
    {
        get
        {
            var direction = Vector3.Zero;
            foreach (var status in actionNodeList)
            {
                if (status.SimulateInputSkill is not null)
                    return status.SimulateInputDirection;
                if (status.SimulateInputDirection is var way && way != Vector3.Zero)
                    direction = way;
            }
            return direction;
        }
        set
        {
            foreach (var status in actionNodeList)
                status.SimulateInputDirection = value;
        }
    }

    public virtual SkillInstance? SimulateInputSkill => FindSkillUser()?.SimulateInputSkill;
    public virtual FieldPlayerController? SimulateInputSkillTarget => FindSkillUser()?.SimulateInputSkillTarget;

    AutoGuideStatus? FindSkillUser() => actionNodeList.Find(status => status.SimulateInputSkill is not null);

    bool Any(Predicate<AutoGuideStatus> check) => actionNodeList.Exists(check);
}
