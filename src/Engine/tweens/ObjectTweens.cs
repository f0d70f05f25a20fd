namespace Engine;

/// <summary>Tweens that place objects in the world.</summary>
public static class ObjectTweens
{
    extension(SceneObject thing)
    {
        public Tween MoveTo(Vector3 to, double seconds) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.Position;
            return t => thing.Position = Vector3.Lerp(from, to, t);
        });

        public Tween MoveLocalTo(Vector3 to, double seconds) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.LocalPosition;
            return t => thing.LocalPosition = Vector3.Lerp(from, to, t);
        });

        public Tween MoveX(float to, double seconds) => Along(thing, 0, to, seconds, isLocal: false);

        public Tween MoveY(float to, double seconds) => Along(thing, 1, to, seconds, isLocal: false);

        public Tween MoveZ(float to, double seconds) => Along(thing, 2, to, seconds, isLocal: false);

        public Tween MoveLocalX(float to, double seconds) => Along(thing, 0, to, seconds, isLocal: true);

        public Tween MoveLocalY(float to, double seconds) => Along(thing, 1, to, seconds, isLocal: true);

        public Tween MoveLocalZ(float to, double seconds) => Along(thing, 2, to, seconds, isLocal: true);

        public Tween ScaleTo(float to, double seconds) => thing.ScaleTo(new Vector3(to), seconds);

        public Tween ScaleTo(Vector3 to, double seconds) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.LocalScale;
            return t => thing.LocalScale = Vector3.Lerp(from, to, t);
        });

        /// <summary>To these local angles, degree by degree: 360 is a whole turn.</summary>
        public Tween TurnTo(Vector3 angles, double seconds) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.LocalAngles;
            return t => thing.LocalAngles = Vector3.Lerp(from, angles, t);
        });

        /// <summary>Hops to a place in the world.</summary>
        public Tween JumpTo(Vector3 end, float height, int jumps, double seconds) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.Position;
            return t => thing.Position = Vector3.Lerp(from, end, t) + new Vector3(0, height * Swing.Hop(t, jumps), 0);
        });

        /// <summary>Throws the object off its place, which it may leave meanwhile. Jolts are counted by the second, randomness in degrees.</summary>
        public Tween Shake(double seconds, Vector3 strength, int jolts = 10, float randomness = 90, bool snapping = false, bool fadeOut = true) =>
            Tweens.Start(thing, seconds, () =>
            {
                var throws = Swing.Throws(strength, Swing.Count(jolts, seconds), randomness, fadeOut);
                return t =>
                {
                    var offset = Swing.Between(throws, t);
                    thing.Offset = snapping ? new(MathF.Round(offset.X), MathF.Round(offset.Y), MathF.Round(offset.Z)) : offset;
                };
            }).Ease(Ease.Linear).OnKill(() => thing.Offset = Vector3.Zero);

        public Tween Shake(double seconds, float strength, int jolts = 10, float randomness = 90, bool snapping = false, bool fadeOut = true) =>
            thing.Shake(seconds, new Vector3(strength, strength, 0), jolts, randomness, snapping, fadeOut);

        /// <summary>Swells and swings back to the size it had. Elasticity is how far it swings to the other side.</summary>
        public Tween PunchScale(Vector3 amount, double seconds, int jolts = 10, float elasticity = 1) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.LocalScale;
            var swings = Swing.Fading(amount, Swing.Count(jolts, seconds), elasticity);
            return t => thing.LocalScale = from + Swing.Between(swings, t);
        }).Ease(Ease.Linear);

        public Tween PunchAngles(Vector3 amount, double seconds, int jolts = 10, float elasticity = 1) => Tweens.Start(thing, seconds, () =>
        {
            var from = thing.LocalAngles;
            var swings = Swing.Fading(amount, Swing.Count(jolts, seconds), elasticity);
            return t => thing.LocalAngles = from + Swing.Between(swings, t);
        }).Ease(Ease.Linear);
    }

    static Tween Along(SceneObject thing, int axis, float to, double seconds, bool isLocal) => Tweens.Start(thing, seconds, () =>
    {
        var from = (isLocal ? thing.LocalPosition : thing.Position)[axis];
        return t =>
        {
            var at = float.Lerp(from, to, t);
            if (isLocal) thing.LocalPosition = thing.LocalPosition.WithElement(axis, at);
            else thing.Position = thing.Position.WithElement(axis, at);
        };
    });
}
