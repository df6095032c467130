/*
 * Lets callers deal damage without knowing what they hit.
 */
namespace Kestrava.Ui.Workshop.Playground;

public interface IHealth
{
    void TakeDamage(float damage);
}
