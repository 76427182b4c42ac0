// Calculates the progress of the start-up. Long loading steps count more than short ones.
public sealed partial class InitGameSystem
{
    const int subtask_num = 27;
    const float multilingual_task_num = 30, sys_dat_task_num = 20, sys_motion_task_num = 5;

    int subtask_count;
    float multilingual_task_count, sys_dat_task_count, sys_motion_task_count;

    void Count(int steps)
    {
        subtask_count += steps;
        Window?.SetSubProgress(0);
        updateProgress();
    }

    void updateProgress() => Window?.SetMainProgress(
        (subtask_count + multilingual_task_count + sys_dat_task_count + sys_motion_task_count)
        / (subtask_num + multilingual_task_num + sys_dat_task_num + sys_motion_task_num));

    void TextsLoaded(float part) => Show(out multilingual_task_count, part * multilingual_task_num);
    void TablesLoaded(float part) => Show(out sys_dat_task_count, part * sys_dat_task_num);
    void MotionsLoaded(float part) => Show(out sys_motion_task_count, part * sys_motion_task_num);

    void Show(out float count, float value)
    {
        count = value;
        updateProgress();
    }
}
