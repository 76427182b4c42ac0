public partial class PlayerController
{
    const double IdleReportTime = 10;

    double m_sent_time;
    Vector3 m_sent_pos = new(0, -30000, 0);

    bool CanAct => !isDead && !SceneManager.invalidGamePlay;

    /// <summary>Tells the server where the character is.</summary>
    public void SendPosToNetwork(Vector3 position)
    {
        (m_sent_pos, m_sent_time) = (position, Clock.Now);
        NetManager.inst?.SendMove(position, Transform.WorldAngles);
    }

    protected override void OnUpdate()
    {
        // Between the fields there is nothing to walk on and nothing to see it with.
        if (!Camera.Main.Exists())
            return;
        var direction = CanAct ? CommonUtilBase.GetInputDirection(Axis(KeyCode.D, KeyCode.A), Axis(KeyCode.W, KeyCode.S)) : Vector3.Zero;
        if (direction != Vector3.Zero)
            DoWalking(direction);
        else
            DoIdling();
        base.OnUpdate();
        Report();
    }

    void Report()
    {
        var position = Transform.Position;
        var interval = position != m_sent_pos ? NetManager.moveSendInterval : IdleReportTime;
        if (Clock.Now - m_sent_time > interval)
            SendPosToNetwork(position);
    }

    static float Axis(KeyCode more, KeyCode less) => (Input.IsHeld(more) ? 1 : 0) - (Input.IsHeld(less) ? 1 : 0);
}
