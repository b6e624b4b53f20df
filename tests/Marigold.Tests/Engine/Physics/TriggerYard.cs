using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

/// <summary>A bare stage for testing triggers. Its log has "A+B" when A is told that it touches B, and "A-B" when they part.</summary>
internal sealed class TriggerYard
{
    private readonly Stage stage = new();
    private readonly List<string> log = [];

    public PhysicsWorld Physics => stage.Physics;

    public T Put<T>(string name, Vector3 at = default, bool trigger = true, bool body = true, Action<T>? shape = null, SceneObject? under = null)
        where T : Collider, new()
    {
        var thing = new SceneObject(name) { LocalPosition = at };
        var collider = thing.Add<T>();
        collider.IsTrigger = trigger;
        shape?.Invoke(collider);
        thing.Add<Listener>().Log = log;
        if (body)
        {
            thing.Add<Body>().IsKinematic = true;
        }
        if (under is null)
        {
            stage.Add(thing);
        }
        else
        {
            thing.SetParent(under, keepWorldPlacement: false);
        }
        return collider;
    }

    /// <summary>A box of 100 x 100.</summary>
    public BoxCollider Box(string name, float x, bool trigger = true, bool body = true, SceneObject? under = null) =>
        Put<BoxCollider>(name, new(x, 0, 0), trigger, body, under: under);

    public void EndFrame() => stage.TearDown();

    /// <summary>Runs one physics step and returns its log.</summary>
    public string Step()
    {
        log.Clear();
        Physics.Step(0.02f);
        return string.Join(' ', log);
    }

    public sealed class Listener : Component
    {
        public List<string> Log = [];
        public Action<Collider>? Met;

        protected override void OnTriggerEnter(Collider other)
        {
            Log.Add($"{Object.Name}+{other.Object.Name}");
            Met?.Invoke(other);
        }

        protected override void OnTriggerExit(Collider other) => Log.Add($"{Object.Name}-{other.Object.Name}");
    }
}
