using static ConditionIconElement;

namespace Condition;

/// <summary>A condition from which a character suffers for a while.</summary>
public interface ICondition
{
    Target conditionType { get; }

    void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime, float effectHeight);

    void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation);

    void UpdateCondition(float deltaTime);
    void UpdateRestTime(float restTime);

    /// <summary>Whether the condition still lasts.</summary>
    bool IsAnyCondition();
    bool IsRestrictAction(ConditionRestrictType type);
    bool IsRestrictSkill(int skillItemNo);
    bool IsAnimationEnable();
    void EndCondition();

    /// <summary>Changes the direction of the movement stick, if the condition does so.</summary>
    Vector2 AdjustInput(Vector2 input);
}
