public partial class PagePanelControl
{
    [Bound]
    public sealed class Page
    {
        [Bound] public SceneObject contentPanel = null!;
        [Bound] public AlphaTween? alphaTween;
        [Bound] public PositionTween? positionTween;

        /// <summary>
        /// Filled by SetUp, because Play and Jump overwrite positionTween.From and the value set
        /// there would be lost.
        /// </summary>
        public Vector3 openFrom { get; private set; }
        public Vector3 closeTo { get; private set; }

        /// <summary>Its end is that of the page's movement.</summary>
        public Tween? longestTween { get; private set; }

        public LayoutRect contentRectTra => contentPanel.LayoutRect;
        public GroupState contentGroupState => contentPanel.GroupState;

        /// <summary>
        /// Must run before the first Play or Jump, while positionTween.From still holds its initial
        /// value.
        /// </summary>
        public void SetUp(bool flipX, bool flipY)
        {
            longestTween = alphaTween;
            if (positionTween is not null)
            {
                openFrom = positionTween.From;
                // With openFrom at (300, 0, 0), flipX gives (-300, 0, 0), so the page leaves on
                // the other side; without a flip it goes back to where it came from.
                closeTo = openFrom * new Vector3(flipX ? -1 : 1, flipY ? -1 : 1, 1);
                if (alphaTween is null || alphaTween.Duration <= positionTween.Duration)
                    longestTween = positionTween;
            }
            contentGroupState.BlocksInput = false;
            contentPanel.Active = false;
        }

        /// <summary>The start of the position tween is where the page comes from or goes to.</summary>
        public void Play(bool forward, Vector3 outside, Action onFinish)
        {
            positionTween?.From = outside;
            // A page without tweens finishes at once, before Play returns.
            if (longestTween is null)
            {
                onFinish();
                return;
            }
            // Drops the callback of an interrupted movement. Otherwise a page reopened while
            // closing would still run OnCloseFinish and be deactivated.
            longestTween.OnFinished.Clear();
            longestTween.OnFinished.Add(onFinish);
            Play(alphaTween, forward);
            Play(positionTween, forward);
        }

        /// <summary>
        /// Factor 1 puts the page in its open state and 0 at the outside point, which must be set
        /// before sampling. No callback runs, so the caller has to finish the step itself.
        /// </summary>
        public void Jump(float factor, Vector3 outside)
        {
            positionTween?.From = outside;
            Jump(alphaTween, factor);
            Jump(positionTween, factor);
            longestTween?.OnFinished.Clear();
        }

        static void Play(Tween? tween, bool forward)
        {
            if (forward)
                tween?.PlayForward();
            else
                tween?.PlayReverse();
        }

        static void Jump(Tween? tween, float factor)
        {
            tween?.Sample(factor);
            // Stops a running tween from moving on from the sampled state, and lets animationing
            // return false.
            tween?.Enabled = false;
        }
    }
}
