using static ConditionIconElement;

namespace Condition;

/// <summary>A temporary status condition of a character, such as poison or confusion.</summary>
public interface ICondition
{
    Target conditionType { get; }

    void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime, float effectHeight);

    void StartCondition(ConditionIconElement icon, ConditionRestrictType restrictType, FieldPlayerController owner, float restTime,
        SceneObject bindTarget, float effectHeight, bool isBindRotation);

    void UpdateCondition(float deltaTime);
    void UpdateRestTime(float restTime);

    /// <summary>Whether the status condition is still active.</summary>
    bool IsAnyCondition();
    bool IsRestrictAction(ConditionRestrictType type);
    bool IsRestrictSkill(int skillItemNo);
    bool IsAnimationEnable();
    void EndCondition();

    /// <summary>Returns the direction of the movement stick after the status condition has changed it, if it does.</summary>
    Vector2 AdjustInput(Vector2 input);
}
