/*
 * Applies clips to the nodes of one model. The constructor makes a joint for each node and channel
 * that a track or drive names, and each joint remembers the node's rest values. Begin gives the
 * joints their tracks and marks where the fade starts; Pose then blends, adds the drive and writes
 * to the node. The rig has to be built while the model is at rest, because later poses are
 * relative to what it finds then.
 */
namespace GaleFront.Engine.Animation;

/// <summary>The channels of one model that its animator moves. Channels that no clip names are left to the game.</summary>
internal sealed class Rig
{
    private readonly Joint[] joints;

    public Rig(Node root, StateMachine machine)
    {
        // Clips are shared among models, so a track may name a node that this one lacks.
        var tracked = machine.States.SelectMany(state => state.Clips).SelectMany(clip => clip.Tracks).Select(track => (track.Node, track.Channel));
        // Union drops repeated pairs, so a channel of a node has a single joint. Nodes that share
        // a name each get their own, and a missing node gets none.
        joints =
        [
            .. from target in tracked.Union(machine.Drives.Select(drive => (drive.Node, drive.Channel)))
               from node in root.SelfAndDescendants()
               where node.Name == target.Node
               select new Joint(node, target.Channel, Array.Find(machine.Drives, drive => (drive.Node, drive.Channel) == target)),
        ];
    }

    public void Begin(Clip clip)
    {
        // Joints that the clip doesn't name are told too, so that they fade back to rest.
        foreach (var joint in joints)
        {
            joint.Begin(clip);
        }
    }

    /// <param name="weight">0 keeps the pose in which the clip began; 1 is the clip alone.</param>
    public void Pose(float time, float weight, Animator parameters)
    {
        foreach (var joint in joints)
        {
            joint.Pose(time, weight, parameters);
        }
    }

    private sealed class Joint(Node node, Channel channel, Drive? drive)
    {
        private readonly string name = node.Name;
        private readonly Vector3 rest = channel == Channel.Move ? node.LocalPosition : node.LocalScale;
        private readonly Quaternion restRotation = node.LocalRotation;
        private readonly List<MeshRenderer> shaded = channel == Channel.Shade ? node.GetAllInChildren<MeshRenderer>(includeInactive: true) : [];
        /// <summary>
        /// The clip's part alone, without the drive. The next fade starts from it.
        /// </summary>
        private Vector3 current = Neutral(channel);
        /// <summary>
        /// What the node last received, drive included. It starts neutral, so a joint that stays at
        /// rest writes nothing.
        /// </summary>
        private Vector3 applied = Neutral(channel);
        private Vector3 fadeFrom;
        private Track? track;

        public void Begin(Clip clip)
        {
            (fadeFrom, track) = (current, null);
            for (var i = 0; i < clip.Tracks.Count; i++)
            {
                // There is no early exit, so the last matching track wins.
                if (clip.Tracks[i].Channel == channel && clip.Tracks[i].Node == name)
                {
                    track = clip.Tracks[i];
                }
            }
        }

        public void Pose(float time, float weight, Animator parameters)
        {
            var target = track?.Sample(time) ?? Neutral(channel);
            // A fade that is cut short goes on from the blended value, without a jump. A wheel at
            // 710 degrees that fades to 0 starts from -10 and turns only 10 degrees.
            current = weight < 1 ? Vector3.Lerp(channel == Channel.Turn ? Nearest(fadeFrom, target) : fadeFrom, target, weight) : target;

            // The drive is added after the fade and kept out of current; otherwise the next fade
            // would start with it and count it twice. With 90 per unit, a parameter of 0.5 adds
            // 45.
            var value = drive is null ? current : current + drive.PerUnit * parameters.GetFloat(drive.Parameter);
            // An unchanged value leaves the node untouched, which saves the write.
            if (value == applied)
            {
                return;
            }

            applied = value;
            switch (channel)
            {
                case Channel.Move: node.LocalPosition = rest + value; break;
                // The turn is applied before the rest rotation, and so goes about the node's own
                // axes at rest.
                case Channel.Turn: node.LocalRotation = restRotation * Rotations.Euler(value); break;
                case Channel.Scale: node.LocalScale = rest * value; break;
                case Channel.Shade: Shade(new Color(value.X, value.Y, value.Z)); break;
            }
        }

        private void Shade(Color color)
        {
            foreach (var renderer in shaded)
            {
                renderer.SetColor(ShaderValues.MainColor, color);
            }
        }

        /// <summary>
        /// The value that leaves the rest pose as it is: 1 for channels that multiply, 0 for those
        /// that add.
        /// </summary>
        private static Vector3 Neutral(Channel channel) => channel is Channel.Scale or Channel.Shade ? Vector3.One : Vector3.Zero;

        /// <summary>The same angles, less the whole turns that a wheel would otherwise unwind.</summary>
        private static Vector3 Nearest(Vector3 angles, Vector3 to) => angles - Vector3.Round((angles - to) / 360) * 360;
    }
}
