using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>
/// Finds after each physics step who touches whom, and tells both sides: exits first, then enters, then stays, each by instance id.
/// </summary>
static class Contacts
{
    enum Event { Enter, Stay, Exit }

    static List<Contact> s_before = [], s_now = [];
    static readonly List<Contact> Found = [], Enters = [], Stays = [], Exits = [];
    static readonly Comparison<Contact> ByKey = static (a, b) => a.Key.CompareTo(b.Key);

    static Contacts() => Statics.OnReset(() =>
    {
        s_before.Clear();
        s_now.Clear();
    });

    public static void Step()
    {
        ColliderTree.Refresh();
        (s_before, s_now) = (s_now, s_before);
        s_now.Clear();
        foreach (Contact contact in s_before)
        {
            if (contact is { Lasts: true, A.HasMoved: false, B.HasMoved: false }) s_now.Add(contact);
        }
        foreach (ColliderEntry entry in ColliderTree.All)
        {
            if (entry.HasMoved) FindContacts(entry);
        }
        foreach (ColliderEntry entry in ColliderTree.All) entry.HasMoved = false;
        Sort();
        FindChanges();
        Raise(Exits, Event.Exit);
        Raise(Enters, Event.Enter);
        Raise(Stays, Event.Stay);
    }

    /// <summary>Finds whom a collider touches that has moved. Only moves change that, so the rest is never looked at again.</summary>
    static void FindContacts(ColliderEntry entry)
    {
        foreach (var proxy in ColliderTree.FindNear(entry.Bounds, withCrowd: !entry.Collider.IgnoresOthersAlike))
        {
            var other = (ColliderEntry)proxy;
            if (other == entry || other.HasMoved && other.Id < entry.Id) continue; // found from the other side
            if (!entry.Collider.IsTrigger && !other.Collider.IsTrigger) continue;
            if (entry.Body == other.Body) continue; // neither has one, or both are parts of the same
            if (entry.Overlaps(other)) Found.Add(new(entry, other));
        }
    }

    /// <summary>Sorts the contacts. Most are kept from the last step and in order, so only the others must find their places among them.</summary>
    static void Sort()
    {
        Found.Sort(ByKey);
        int keptLeft = s_now.Count, foundLeft = Found.Count;
        CollectionsMarshal.SetCount(s_now, keptLeft + foundLeft);
        var all = CollectionsMarshal.AsSpan(s_now);
        // From the back, where there is room: so none is written over before it has its new place.
        for (int i = all.Length - 1; foundLeft > 0; i--)
        {
            bool isKeptNext = keptLeft > 0 && all[keptLeft - 1].Key > Found[foundLeft - 1].Key;
            all[i] = isKeptNext ? all[--keptLeft] : Found[--foundLeft];
        }
        Found.Clear();
    }

    /// <summary>
    /// Walks along the contacts of the last step and of this one, which are both sorted. A pair that was switched off and on in between enters anew.
    /// </summary>
    static void FindChanges()
    {
        int before = 0, now = 0;
        while (before < s_before.Count || now < s_now.Count)
        {
            ulong keyBefore = before < s_before.Count ? s_before[before].Key : ulong.MaxValue;
            ulong keyNow = now < s_now.Count ? s_now[now].Key : ulong.MaxValue;
            if (keyBefore == keyNow && s_before[before] == s_now[now]) Stays.Add(s_now[now]);
            else if (keyNow <= keyBefore) Enters.Add(s_now[now]);
            else Exits.Add(s_before[before]);
            if (keyBefore <= keyNow) before++;
            if (keyNow <= keyBefore) now++;
        }
    }

    static void Raise(List<Contact> contacts, Event kind)
    {
        foreach (Contact contact in contacts)
        {
            Tell(contact, contact.A, contact.B.Collider, kind);
            Tell(contact, contact.B, contact.A.Collider, kind);
        }
        contacts.Clear();
    }

    static void Tell(in Contact contact, ColliderEntry side, Collider other, Event kind)
    {
        SceneObject sceneObject = side.Collider.Object;
        Tell(contact, sceneObject, other, kind);
        if (side.Body && side.Body.Object != sceneObject) Tell(contact, side.Body.Object, other, kind);
    }

    static void Tell(in Contact contact, SceneObject receiver, Collider other, Event kind)
    {
        List<Component> components = receiver.Components;
        for (int i = 0; i < components.Count;)
        {
            Component component = components[i];
            if (Hears(component, kind))
            {
                if (!contact.Lasts) return;
                if (kind == Event.Enter) component.DeliverTriggerEnter(other);
                else if (kind == Event.Stay) component.DeliverTriggerStay(other);
                else component.DeliverTriggerExit(other);
            }
            if (i < components.Count && ReferenceEquals(components[i], component)) i++; // else it has just removed itself
        }
    }

    static bool Hears(Component component, Event kind) => kind switch
    {
        Event.Enter => component.Kind.HearsEnter,
        Event.Stay => component.Kind.HearsStay,
        _ => component.Kind.HearsExit,
    };

    /// <summary>Two colliders that touch, the one with the lower id first, as long as neither is switched off.</summary>
    readonly record struct Contact
    {
        public readonly ColliderEntry A, B;
        public readonly ulong Key;

        readonly int _sessionA, _sessionB;

        public Contact(ColliderEntry a, ColliderEntry b)
        {
            (A, B) = a.Id < b.Id ? (a, b) : (b, a);
            _sessionA = A.Session;
            _sessionB = B.Session;
            Key = (ulong)(uint)A.Id << 32 | (uint)B.Id;
        }

        public bool Lasts => A.Collider.IsActiveAndEnabled && B.Collider.IsActiveAndEnabled && A.Session == _sessionA && B.Session == _sessionB;
    }
}
