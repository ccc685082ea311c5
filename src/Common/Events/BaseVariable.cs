namespace PlovikStudio.VariablesReferences;

/// <summary>A value of any kind that several places share.</summary>
public abstract class BaseVariable<T>
{
    public T value = default!;

    public T Value { get => value; set => this.value = value; }

    public void SetValue(T newValue) => value = newValue;

    public void SetValue(BaseVariable<T> other) => value = other.value;

    /// <summary>Changes the value by an amount. What that means depends on the kind of value; here it does nothing.</summary>
    public virtual void ApplyChange(T amount) { }

    public virtual void ApplyChange(BaseVariable<T> amount) { }
}

/// <summary>A number or the like that is either a value of its own or a shared one.</summary>
public abstract class BaseReference<T, V> where V : BaseVariable<T>
{
    public bool useConstant = true;
    public T constantValue = default!;
    public V? variable;

    protected BaseReference() { }

    protected BaseReference(T value) => constantValue = value;

    public T Value => useConstant ? constantValue : variable!.Value;

    public static implicit operator T(BaseReference<T, V> reference) => reference.Value;
}
