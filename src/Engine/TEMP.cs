// Stands in until the effects and the movement are merged: delete the class that has arrived.
namespace Marigold.Engine;
public sealed class Animator : SwitchableComponent { public bool keepsStateWhenHidden; public string CurrentState => ""; public void SetBool(string n, bool v) { } public bool GetBool(string n) => false; public void Play(string s) { } }
