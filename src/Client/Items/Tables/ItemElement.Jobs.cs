public partial class ItemElement
{
    const int Novice = 1;

    int[]? _equipJobTreeIds;

    /// <summary>
    /// IDs of the jobs that may equip the item, and of all jobs that build on them. For the novice only its own ID counts, because all jobs
    /// build on it.
    /// </summary>
    public int[] equipJobTreeIds => _equipJobTreeIds ??= [.. equipJobIds.SelectMany(id => id == Novice
        ? [id]
        : tables.jobData.FindAll(job => job.formerJobId == id).Select(job => job.id).Prepend(id))];

    public bool CheckEquipJobAllTree(int jobID) => equipJobTreeIds.Contains(jobID) && !ignoreEquipJobIds.Contains(jobID);

    /// <summary>Whether a job may equip the item. Items without a list of jobs can be equipped by all.</summary>
    public bool IsForJob(int jobID) => isAvatar || (equipJobIds.Length == 0 ? !ignoreEquipJobIds.Contains(jobID) : CheckEquipJobAllTree(jobID));

    public bool isForOwnJob => PlayerController.inst is not { playerStatus: { } status } || IsForJob(status.featureNo);

    /// <summary>Whether the player's own character has the right job and level to equip the item.</summary>
    public bool isForOwnCharacter => isForOwnJob && (PlayerController.inst is not { playerStatus: { } status } || status.level >= equipLv);
}
