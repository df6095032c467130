/*
 * Lets a blow hurt its target without knowing the kind.
 */
namespace Kestrava.Workshop.Playground;

public interface IHealth
{
    void TakeDamage(float damage);
}
