using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Whoever can host a routine for an object that is no component itself.</summary>
public interface ICoroutineRunner
{
    Routine StartCoroutine(IEnumerator<Wait> routine);
}
