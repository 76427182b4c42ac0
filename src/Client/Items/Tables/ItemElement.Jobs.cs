public partial class ItemElement
{
    const int Novice = 1;

    int[]? _equipJobTreeIds;

    /// <summary>
    /// Numbers of the jobs that may wear the item, and of those that follow them. For the novice only its own number counts, since all jobs
    /// follow it.
    /// </summary>
    public int[] equipJobTreeIds => _equipJobTreeIds ??= [.. equipJobIds.SelectMany(id => id == Novice
        ? [id]
        : tables.jobData.FindAll(job => job.formerJobId == id).Select(job => job.id).Prepend(id))];

    public bool CheckEquipJobAllTree(int jobID) => equipJobTreeIds.Contains(jobID) && !ignoreEquipJobIds.Contains(jobID);

    /// <summary>Whether a job may wear the item. Items that name no jobs are for all.</summary>
    public bool IsForJob(int jobID) => isAvatar || (equipJobIds.Length == 0 ? !ignoreEquipJobIds.Contains(jobID) : CheckEquipJobAllTree(jobID));

    public bool isForOwnJob => PlayerController.inst is not { playerStatus: { } status } || IsForJob(status.featureNo);

    /// <summary>Whether the player's own character has the job and the level to wear the item.</summary>
    public bool isForOwnCharacter => isForOwnJob && (PlayerController.inst is not { playerStatus: { } status } || status.level >= equipLv);
}
